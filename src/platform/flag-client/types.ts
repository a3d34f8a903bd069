import * as v from 'valibot'

const flagValue = v.union([v.boolean(), v.string(), v.number()])

/** The service also holds JSON flags for other products; the app reads those as absent. */
export const flagValuesSchema = v.record(v.string(), v.fallback(v.optional(flagValue), undefined))

export type FlagValue = v.InferOutput<typeof flagValue>
export type FlagValues = v.InferOutput<typeof flagValuesSchema>

export type FlagClientOptions = {
  clientKey: string
  /** What the service's targeting rules may look at. */
  audience: { country: string; application: string; version: string }
  /** Called with every flag when values first arrive, and again whenever they change. */
  onValues: (values: FlagValues) => void
}

export type FlagClient = {
  /** Settles when the first fetch has ended, with or without values. */
  firstFetch: Promise<void>
  /** Fetches the values again. Never rejects. */
  refresh: () => Promise<void>
  /** Tells the service that a flag was used, which is what enrols the device in its experiments. */
  evaluate: (key: string, defaultValue: FlagValue) => void
  track: (name: string, value?: number) => void
  close: () => void
}

export type CreateFlagClient = (options: FlagClientOptions) => FlagClient
