/*
 * Builds the callback that sends a drawing failure, with its component stack and the route it
 * happened on, to the shared error report.
 */
import type { Route } from '@react-navigation/native'
import type { ErrorInfo } from 'react'
import { errorMessage } from '#/services/errors/errorMessage'
import { reportableVariables } from '#/services/errors/reportableVariables'
import { useReportError } from './useReportError'

/** Gives the report of an error boundary. */
export function useReportDrawFailure(getFailedRoute: () => Route<string> | undefined) {
  const { reportError } = useReportError()

  return (error: unknown, { componentStack }: ErrorInfo) => {
    // Asked for when the failure happens, not when the hook runs. Without a route, `name` and
    // `params` stay undefined.
    const route = getFailedRoute()
    void reportError('Flow.Error.Mobile', {
      message: errorMessage(error),
      stackTrace: componentStack,
      name: route?.name,
      params: route?.params && JSON.stringify(reportableVariables(route.params)),
    })
  }
}
