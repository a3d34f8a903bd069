import { z } from 'zod'

const flagValue = z.union([z.boolean(), z.string(), z.number()])

/** The service also holds JSON flags for other products; the app reads those as absent. */
export const flagValuesSchema = z.record(z.string(), flagValue.optional().catch(undefined))

export type FlagValue = z.infer<typeof flagValue>
export type FlagValues = z.infer<typeof flagValuesSchema>

export interface FlagClientOptions {
  clientKey: string
  /** What the service's targeting rules may look at. */
  audience: { country: string; application: string; version: string }
  /** Called with every flag when values first arrive, and again whenever they change. */
  onValues: (values: FlagValues) => void
}

export interface FlagClient {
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
