import type { ComponentType, ErrorInfo } from 'react'
import { ErrorBoundary, type FallbackProps } from 'react-error-boundary'
import { useReportError } from '#/reporting/reports/useReportError'
import { errorMessage } from '#/services/errors/errorMessage'
import { getRoute, navigationRef } from '#/services/routing/navigationRef'
import { ErrorScene } from './ErrorScene'

const Fallback = ({ resetErrorBoundary }: FallbackProps) => (
  <ErrorScene resetError={() => resetErrorBoundary()} />
)

/** Shows the error screen in place of a screen that fails to draw, and reports the failure. */
export function withErrorHandlerScreen<Props extends object>(Scene: ComponentType<Props>) {
  return function GuardedScene(props: Props) {
    const { reportError } = useReportError()

    function report(error: unknown, { componentStack }: ErrorInfo) {
      const [, route] = getRoute(navigationRef)
      void reportError('Flow.Error.Mobile', {
        message: errorMessage(error),
        stackTrace: componentStack,
        name: route?.name,
        params: route?.params && JSON.stringify(route.params),
      })
    }

    return (
      <ErrorBoundary FallbackComponent={Fallback} onError={report}>
        <Scene {...props} />
      </ErrorBoundary>
    )
  }
}
