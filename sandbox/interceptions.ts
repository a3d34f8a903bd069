import type { GraphQLFormattedError } from 'graphql'
import { json, respond } from './routes/route'
import type { ReceivedRequest } from './state'

type Answer = () => Promise<Response>
type Interception = { target: string; remaining: number; run: (answer: Answer) => Promise<Response> }

/** How many requests are affected. All of them when left out. */
type Limit = { times?: number }

/** Which way is slow. Without it, the request has yet to reach the servers. */
type Way = { way?: 'there' | 'back' }

type Failure =
  /** An HTTP error without a GraphQL body. */
  | { status: number }
  /** A GraphQL error with this message and, in its extensions, this code. */
  | { error: string; code?: string; status?: number }
  /** A successful answer with exactly this data, such as `null`. */
  | { data: unknown }
  /** Exactly this body, such as a proxy's error page. */
  | { body: string; contentType?: string; status?: number }

/** A target is the name of an operation, one of its root fields, or the start of a path ("/flags"). */
export function isRequestFor(target: string, { url, method, operation, fields }: ReceivedRequest): boolean {
  if (method === 'OPTIONS') return false
  return operation === target || Boolean(fields?.includes(target)) || new URL(url).pathname.startsWith(target)
}

function failureResponse(failure: Failure): Response {
  if ('body' in failure) return respond(failure.body, failure.contentType ?? 'text/plain', failure.status)
  if ('data' in failure) return json({ data: failure.data })
  if (!('error' in failure)) return new Response('Failed on request', { status: failure.status })
  const errors = [{ message: failure.error, extensions: { code: failure.code } }]
  return json({ data: null, errors }, failure.status)
}

function unlessAborted(response: Promise<Response>, signal?: AbortSignal | null): Promise<Response> {
  return new Promise((resolve, reject) => {
    const abort = () => reject(Object.assign(new Error('The request was aborted'), { name: 'AbortError' }))
    if (signal?.aborted) abort()
    signal?.addEventListener('abort', abort)
    response.then(resolve, reject)
  })
}

/** The ways in which a test makes the servers misbehave. Several can apply to one request, oldest first. */
export function createInterceptions() {
  let interceptions: Interception[] = []

  function add(target: string, { times = Infinity }: Limit, run: Interception['run']) {
    const interception = { target, remaining: times, run }
    interceptions.push(interception)
    return interception
  }

  function pause(target: string, { way = 'there', ...limit }: Limit & Way, wait: () => Promise<void>) {
    return add(target, limit, async (answer) => {
      if (way === 'there') await wait()
      const response = await answer()
      if (way === 'back') await wait()
      return response
    })
  }

  function intercept(request: ReceivedRequest, answer: Answer, signal?: AbortSignal | null) {
    const next = (index: number, active: Interception[]): Promise<Response> => {
      const interception = active[index]
      if (!interception) return answer()
      if (interception.remaining <= 0) return next(index + 1, active)
      interception.remaining -= 1
      return interception.run(() => next(index + 1, active))
    }
    const matching = interceptions.filter(({ target }) => isRequestFor(target, request))
    return unlessAborted(next(0, matching), signal)
  }

  const controls = {
    delay(target: string, milliseconds: number, limit: Limit & Way = {}) {
      pause(target, limit, () => new Promise((resume) => setTimeout(resume, milliseconds)))
    },

    /** Keeps the requests, or their answers, waiting until `release` is called. */
    hold(target: string, limit: Limit & Way = {}) {
      let open: () => void
      const gate = new Promise<void>((resolve) => (open = resolve))
      const interception = pause(target, limit, () => gate)
      return {
        release() {
          interception.remaining = 0
          open()
        },
      }
    },

    /** Breaks the connection: `fetch` rejects. */
    drop(target: string, limit: Limit = {}) {
      add(target, limit, () => Promise.reject(new TypeError('Network request failed')))
    },

    fail(target: string, failure: Failure, limit: Limit = {}) {
      add(target, limit, async () => failureResponse(failure))
    },

    /** Lets `change` alter the data of the real GraphQL answer in place, and put errors beside it. */
    edit<Data>(
      target: string,
      change: (data: Data, errors: GraphQLFormattedError[]) => void,
      limit: Limit = {},
    ) {
      add(target, limit, async (answer) => {
        const result = (await (await answer()).json()) as { data: Data; errors?: GraphQLFormattedError[] }
        const errors = result.errors ?? []
        change(result.data, errors)
        return json(errors.length > 0 ? { ...result, errors } : result)
      })
    },

    /** Ends the misbehaviour of one target, or of all. Requests that are already held stay so. */
    restore(target?: string) {
      interceptions = interceptions.filter((entry) => target !== undefined && entry.target !== target)
    },
  }

  return { intercept, controls }
}
