import type { ApolloLink } from '@apollo/client'
import { RetryLink } from '@apollo/client/link/retry'
import { settings } from '#/platform/settings'
import { isUnauthorizedError } from '../backendFailure'

export type RetryReporter = (attempts: number, operation: ApolloLink.Operation, error: unknown) => unknown

const MAX_ATTEMPTS = 5
const FIRST_WAIT_MS = 300

function shouldAttemptRetry(report: RetryReporter) {
  return (failures: number, operation: ApolloLink.Operation, error: unknown) => {
    if (!settings.APOLLO_RETRY_ENABLED || failures >= MAX_ATTEMPTS || !error || isUnauthorizedError(error)) {
      return false
    }
    report(failures, operation, error)
    return true
  }
}

export function retryLink(report: RetryReporter): ApolloLink {
  return new RetryLink({
    attempts: shouldAttemptRetry(report),
    delay: (failures) => FIRST_WAIT_MS * 2 ** (failures - 1),
  })
}
