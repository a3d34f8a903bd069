// What `FakePhone` and the process that runs the bundle tell each other.
import type { PhoneSystem } from '../phones/exportBundle'

export type Texts = Record<string, string>

/** The phone as it is before the app starts. */
export type Device = {
  system: PhoneSystem
  /** The file of the exported script. */
  script: string
  /** The text of the shipped `config.json`. */
  configuration: string
  country: string
  now: number
  timeZone: string
  storage: Texts
  keychain: Texts
  /** The web views hold cookies of earlier visits. */
  hasWebCookies: boolean
  /** Whether Firebase collects before the script has told it anything. */
  collectsByDefault: { analytics: boolean; performance: boolean }
  roundTripMs: number
  requestsPerHost: number
}

export type Action =
  | { kind: 'launch' }
  | { kind: 'press'; name: RegExp }
  | { kind: 'type'; text: string }
  /** In a JSON message, `<address>` stands for the page's. */
  | { kind: 'postFromPage'; message: string }
  | { kind: 'acceptConsentBanner' }
  | { kind: 'wait'; ms: number }

/** With `until`, the step fails unless it brings up a text of that kind that was not there before. */
export type Step = Action & { until?: RegExp }

export type Vendor = 'Facebook' | 'Firebase Analytics' | 'Firebase Performance' | 'New Relic' | 'Swrve'

/** A call of a vendor's native SDK. It `isHeard` if the SDK would pass it on, or start to collect because of it. */
export type VendorCall = { vendor: Vendor; method: string; args: string; isHeard: boolean }

export type Outcome = {
  /** The script's CPU time until the awaited text was usable. */
  cpuMs: number
  /** The simulated time until then. */
  waitedMs: number
  vendorCalls: VendorCall[]
} & Pick<Device, 'storage' | 'keychain' | 'hasWebCookies'>

type Headers = [name: string, value: string][]

export type PhoneRequest = { url: string; method: string; headers?: Headers; body?: string }

export type Answer = { status: number; headers: Headers; body: string; staysOpen?: boolean }

/** The phone asks for an answer to its request, or for its next step. */
export type Question = { request: PhoneRequest } | { outcome?: Outcome; errors: string[] }

/** All that the files in `device/` have of Node. */
export type Host = {
  device: Device
  runScript(): void
  ask(question: Question, onReply: (reply: unknown) => void): void
  nextTask(callback: () => void): void
  onUnhandledRejection(listener: (reason: unknown) => void): void
  collectGarbage(): void
  cpuMs(): number
}
