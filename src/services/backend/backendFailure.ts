import { CombinedGraphQLErrors, ServerError } from '@apollo/client'
import type { GraphQLFormattedError } from 'graphql'
import * as v from 'valibot'
import { errorMessage } from '#/services/errors/errorMessage'

export class RequestTimeoutError extends Error {
  override name = 'RequestTimeoutError'

  constructor() {
    super('Timeout exceeded')
  }
}

export type BackendFailure = { message: string } & (
  | { kind: 'graphql'; graphQLErrors: readonly GraphQLFormattedError[]; statusCode?: number }
  | { kind: 'http'; statusCode: number }
  | { kind: 'no-answer' }
)

const errorBody = v.object({
  errors: v.array(
    v.object({
      message: v.fallback(v.string(), ''),
      locations: v.fallback(
        v.optional(v.array(v.object({ line: v.number(), column: v.number() }))),
        undefined,
      ),
      path: v.fallback(v.optional(v.array(v.union([v.string(), v.number()]))), undefined),
      extensions: v.fallback(v.optional(v.record(v.string(), v.unknown())), undefined),
    }),
  ),
})

/** The GraphQL errors of a failed request, also those in the body of a failed HTTP exchange. */
export function getGraphQLErrors(error: unknown): readonly GraphQLFormattedError[] {
  if (CombinedGraphQLErrors.is(error)) return error.errors
  if (!ServerError.is(error)) return []
  try {
    return v.parse(errorBody, JSON.parse(error.bodyText)).errors
  } catch {
    return []
  }
}

export function isServerError(error: unknown): error is { statusCode: number } {
  return (
    typeof error === 'object' &&
    error !== null &&
    'statusCode' in error &&
    typeof error.statusCode === 'number'
  )
}

/** A single field of an answer can be refused as well, which is the trouble of the service behind it. */
const isRefusal = ({ extensions, path }: GraphQLFormattedError) =>
  extensions?.code === 'UNAUTHENTICATED' && path?.[1] === undefined

/** The backend refused the token, in HTTP's way or in GraphQL's. */
export function isUnauthorizedError(error: unknown): boolean {
  return (isServerError(error) && error.statusCode === 401) || getGraphQLErrors(error).some(isRefusal)
}

/** Sorts whatever a query, a mutation or one of their hooks failed with. */
export function toBackendFailure(error: unknown): BackendFailure {
  const message = errorMessage(error)
  const graphQLErrors = getGraphQLErrors(error)
  const statusCode = isServerError(error) ? error.statusCode : undefined

  if (graphQLErrors.length > 0) return { kind: 'graphql', message, graphQLErrors, statusCode }
  return statusCode === undefined ? { kind: 'no-answer', message } : { kind: 'http', message, statusCode }
}
