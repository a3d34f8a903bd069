import type { z } from 'zod'

/** What a text holds when it is JSON of the given shape. Pages post plain words as well, so failure is routine. */
export function readJson<Value>(text: string, schema: z.ZodType<Value>): Value | undefined {
  try {
    return schema.parse(JSON.parse(text))
  } catch {
    return undefined
  }
}
