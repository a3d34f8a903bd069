/*
 * Defines the shape that the sandbox's routes share and the helpers that build their responses. A
 * handler gets the parsed request and the shared state, and may answer at once or with a promise.
 */
import type { ReceivedRequest, SandboxState } from '../state'

export type RouteRequest = Omit<ReceivedRequest, 'url'> & {
  url: URL
  /** The groups of the route's pattern. */
  params: string[]
}

export type Route = {
  origin: string
  /** GET when left out. */
  method?: 'GET' | 'POST'
  path: string | RegExp
  handle: (request: RouteRequest, state: SandboxState) => Response | Promise<Response>
}

/**
 * The charset is added here, so callers pass the bare content type.
 */
export function respond(body: string, contentType: string, status = 200): Response {
  return new Response(body, { status, headers: { 'content-type': `${contentType}; charset=utf-8` } })
}

export const json = (value: unknown, status?: number) =>
  respond(JSON.stringify(value), 'application/json', status)

export const notFound = () => respond('Not found', 'text/plain', 404)
