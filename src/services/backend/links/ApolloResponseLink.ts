import { ApolloLink } from '@apollo/client'
import { tap } from 'rxjs'

export type CacheStatusReporter = (header: string, value: string, operation: ApolloLink.Operation) => unknown

/** The CDN's own header first, then the standard one. */
const CACHE_STATUS_HEADERS = ['akamai-cache-status', 'cache-status']

function akamaiCacheHandler(headers: Headers, operation: ApolloLink.Operation, report: CacheStatusReporter) {
  for (const header of CACHE_STATUS_HEADERS) {
    const value = headers.get(header)
    if (value) return void report(header, value, operation)
  }
}

function hasHeaders(response: unknown): response is Pick<Response, 'headers'> {
  return typeof response === 'object' && response !== null && 'headers' in response
}

export function ApolloResponseLink(report: CacheStatusReporter): ApolloLink {
  return new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      tap(() => {
        const response: unknown = operation.getContext().response
        if (hasHeaders(response)) akamaiCacheHandler(response.headers, operation, report)
      }),
    ),
  )
}
