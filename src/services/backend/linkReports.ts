import { ServerError, type ApolloLink } from '@apollo/client'
import { errorMessage } from '#/services/errors/errorMessage'
import { reportableVariables } from '#/services/errors/reportableVariables'
import type { EventSender } from '#/services/errors/reportError'
import type { BooleanFlagKey } from '#/services/flags/flagKeys'
import { getFeatureBool } from '#/services/flags/getFeature'
import { isServerError } from './backendFailure'

type Operation = Pick<ApolloLink.Operation, 'operationName' | 'variables'>

/** The operations whose CDN cache status is worth reporting, and the flag that turns each on. */
const CACHE_METRIC_FLAGS = new Map<string | undefined, BooleanFlagKey>([
  ['swapSetProducts', 'VoucherSoftPinningLogCacheMetrics'],
  ['menu', 'MenuLogCacheMetrics'],
])

/** "Miss from child, Hit from parent" gives "Miss" for the child tier. */
function cacheStatusOf(tier: 'child' | 'parent', headerValue: string): string | undefined {
  const suffix = `from ${tier}`
  return headerValue
    .split(',')
    .map((piece) => piece.trim())
    .find((piece) => piece.toLowerCase().endsWith(suffix))
    ?.slice(0, -suffix.length)
    .trim()
}

export function reportAkamai(appInsights: EventSender) {
  async function reportAkamaiCacheStatus(header: string, value: string, operation: Operation) {
    const flag = CACHE_METRIC_FLAGS.get(operation.operationName)
    if (!flag || !(await getFeatureBool(flag))) return

    await appInsights('Akamai.Cache.Status', {
      header,
      message: value,
      child: cacheStatusOf('child', value),
      parent: cacheStatusOf('parent', value),
      graphOperationName: operation.operationName,
      variables: reportableVariables(operation.variables),
    })
  }
  return { reportAkamaiCacheStatus }
}

export function reportApolloRetry(appInsights: EventSender) {
  function reportApolloRetryError(attempts: number, operation: Operation, error: unknown) {
    appInsights('Flow.Error.RetryAttempt', {
      graphOperationName: operation.operationName,
      response: ServerError.is(error) ? error.response : undefined,
      statusCode: isServerError(error) ? error.statusCode : undefined,
      attempts,
      message: errorMessage(error),
    })
  }
  return { reportApolloRetryError }
}
