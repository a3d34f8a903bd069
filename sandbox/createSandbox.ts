import { issueToken } from './chain/customerTokens'
import { placeOrder } from './chain/orders'
import { createInterceptions, isRequestFor } from './interceptions'
import { readRequest } from './readRequest'
import { dispatch } from './routes/dispatch'
import { createState, type Flags } from './state'

type Instant = string | number | Date

type SandboxOptions = {
  flags?: Flags
  /** Stops the clock at this time. Without it the sandbox follows the machine's clock. */
  now?: Instant
}

export type Sandbox = ReturnType<typeof createSandbox>

/** The chain's servers as one `fetch`, with state of its own and the controls that tests need. */
export function createSandbox({ flags = {}, now }: SandboxOptions = {}) {
  const state = createState()
  const { intercept, controls } = createInterceptions()

  function setFlags(values: Flags) {
    Object.assign(state.flags, values)
  }

  function setClock(instant: Instant) {
    state.clock = () => new Date(instant).getTime()
  }

  setFlags(flags)
  if (now !== undefined) setClock(now)

  return {
    state,
    setFlags,
    setClock,
    ...controls,

    async fetch(input: RequestInfo | URL, init?: RequestInit): Promise<Response> {
      const request = await readRequest(input, init)
      state.requests.push({ ...request, receivedAt: state.clock() })
      const response = await intercept(request, () => dispatch(request, state), init?.signal)
      // Pages of every origin call the sandbox, and it holds nothing to protect.
      response.headers.set('access-control-allow-origin', '*')
      response.headers.set('access-control-expose-headers', '*')
      return response
    },

    /** The requests received for an operation, a root field or a path, oldest first. */
    requests: (target: string) => state.requests.filter((request) => isRequestFor(target, request)),
    /** The telemetry events received, optionally those of one name. */
    events: (name?: string) => state.telemetry.filter((event) => name === undefined || event.name === name),
    tokenFor: (customerId: string) => issueToken(state, customerId),
    placeOrder: (basketId: string, paymentMethod?: string) => placeOrder(state, basketId, paymentMethod),
  }
}
