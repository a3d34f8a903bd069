import * as v from 'valibot'

/** What a text holds when it is JSON of the given shape. Pages post plain words as well, so failure is routine. */
export function readJson<Value>(text: string, schema: v.GenericSchema<unknown, Value>): Value | undefined {
  try {
    return v.parse(schema, JSON.parse(text))
  } catch {
    return undefined
  }
}
