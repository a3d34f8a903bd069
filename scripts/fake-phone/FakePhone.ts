import { fork, type ChildProcess } from 'node:child_process'
import { on } from 'node:events'
import { readFileSync } from 'node:fs'
import path from 'node:path'
import { buildSync } from 'esbuild'
import firebase from '../../firebase.json'
import { createSandbox, type Sandbox } from '../../sandbox/createSandbox'
import type { Flags } from '../../sandbox/state'
import { LDBooleanFeatureKeys } from '../../src/services/flags/flagKeys'
import type { Release } from '../phones/exportBundle'
import { answerRequest } from './answerRequest'
import type { Device, Outcome, PhoneRequest, Question, Step, Texts, VendorCall } from './protocol'

export const ROUND_TRIP_MS = 100

/** A visit takes seconds, unless the script is caught in a loop. */
const GIVE_UP_MS = 180_000

/** Lunchtime in Sydney. */
const START = Date.parse('2026-10-03T02:40:00Z')
const TIME_ZONE = 'Australia/Sydney'

/** As near to Hermes as Node gets: an interpreter, all code compiled beforehand, and one thread to time. */
const ENGINE = [
  '--jitless',
  '--no-lazy',
  '--no-flush-bytecode',
  '--single-threaded',
  '--expose-gc',
  // Left to itself V8 resizes its young generation as it runs, and collects at other moments in each run.
  '--min-semi-space-size=32',
  '--max-semi-space-size=32',
]

/** The flag service's SDK complains of every flag that is not served. */
const FLAGS_OFF: Flags = {
  ...Object.fromEntries(LDBooleanFeatureKeys.map((key) => [key, false])),
  'release-environment': 'Blue',
  IdentityProviderOAuthIssuer: '',
}

export type PhoneOptions = {
  country?: string
  flags?: Flags
  /** The customer whose token is in the keychain. Without `earlier`, a deleted installation has left it there. */
  customerId?: string
  /** What an earlier launch left on the phone, and how long ago. */
  earlier?: { storage: Texts; agoMs: number }
  requestsPerHost?: number
}

function startProcess(device: Device): ChildProcess {
  // Without a compiler Node cannot load TypeScript, so both halves are built beside the app's script.
  const build = (entry: string, platform: 'node' | 'browser') => {
    const outfile = path.join(path.dirname(device.script), `fake-phone.${platform}.js`)
    buildSync({ entryPoints: [path.join(__dirname, entry)], bundle: true, platform, outfile })
    return outfile
  }
  const child = fork(build('phoneProcess.ts', 'node'), {
    execArgv: [...ENGINE, '--no-expose-wasm'],
    env: { ...process.env, TZ: device.timeZone },
    serialization: 'advanced',
    timeout: GIVE_UP_MS,
  })
  child.send({ device, deviceCode: readFileSync(build('device/main.ts', 'browser'), 'utf8') })
  return child
}

/** Runs an exported release in a process of its own, under a fake native layer and against a fresh sandbox. */
export class FakePhone {
  readonly requests: PhoneRequest[] = []
  readonly vendorCalls: VendorCall[] = []

  private readonly questions: AsyncIterator<[Question], undefined>

  private constructor(
    readonly sandbox: Sandbox,
    readonly device: Device,
    private readonly process: ChildProcess,
  ) {
    this.questions = on(process, 'message', { close: ['exit'] }) as typeof this.questions
  }

  /** Lends a phone, on which the app has not been launched yet, for the length of `run`. */
  static async lend<Result>(
    { system, script, configFolder }: Release,
    { country = 'AU', flags, customerId, earlier, requestsPerHost = Infinity }: PhoneOptions,
    run: (phone: FakePhone) => Promise<Result>,
  ): Promise<Result> {
    const now = START + (earlier?.agoMs ?? 0)
    const sandbox = createSandbox({ flags: { ...FLAGS_OFF, ...flags }, now })
    const device: Device = {
      system,
      script,
      configuration: readFileSync(path.join(configFolder, 'config.json'), 'utf8'),
      country,
      now,
      timeZone: TIME_ZONE,
      storage: earlier?.storage ?? {},
      keychain: customerId ? { customerToken: sandbox.tokenFor(customerId) } : {},
      hasWebCookies: true,
      collectsByDefault: {
        analytics: firebase['react-native'].analytics_auto_collection_enabled,
        performance: firebase['react-native'].perf_auto_collection_enabled,
      },
      roundTripMs: ROUND_TRIP_MS,
      requestsPerHost,
    }
    const phone = new FakePhone(sandbox, device, startProcess(device))
    try {
      await phone.serveUntilIdle()
      return await run(phone)
    } finally {
      phone.process.kill()
    }
  }

  /** Takes a step and lets the app settle. Fails if the step is blocked or the app reports any error. */
  async perform(step: Step): Promise<Outcome> {
    this.process.send(step)
    const outcome = await this.serveUntilIdle()
    if (!outcome) throw new Error(`The phone gave no outcome for ${step.kind}`)
    this.vendorCalls.push(...outcome.vendorCalls)
    return outcome
  }

  private async serveUntilIdle(): Promise<Outcome | undefined> {
    for (;;) {
      const [question] = (await this.questions.next()).value ?? []
      if (!question) throw new Error("The phone's process has died or timed out")
      if ('request' in question) {
        this.requests.push(question.request)
        this.process.send(await answerRequest(this.sandbox, question.request))
      } else if (question.errors.length > 0) {
        throw new Error(`On ${this.device.system}:\n${question.errors.join('\n\n')}`)
      } else {
        return question.outcome
      }
    }
  }
}
