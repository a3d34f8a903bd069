import { NavigationContainerRefContext, type Route } from '@react-navigation/native'
import { type ComponentType, type Ref, use, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { ErrorBoundary, type FallbackProps } from 'react-error-boundary'
import { useReportDrawFailure } from '#/reporting/reports/useReportDrawFailure'
import { ErrorScene } from './ErrorScene'
import { StartOverContext } from './StartOverContext'

type FailedRoute = { route?: Route<string> }

function Fallback({ resetErrorBoundary, ref }: FallbackProps & { ref: Ref<FailedRoute> }) {
  const container = use(NavigationContainerRefContext)
  // Read while first drawing: by the time of the report, the navigator that knew the route has been removed.
  const [route] = useState(() => container?.getCurrentRoute())
  useImperativeHandle(ref, () => ({ route }))

  return <ErrorScene resetError={() => resetErrorBoundary()} />
}

function FirstDraw({ onDrawn }: { onDrawn: () => void }) {
  useEffect(onDrawn, [onDrawn])
  return null
}

/**
 * Shows the error screen in place of a screen that fails to draw, and reports the failure. One that has never been
 * drawn would fail again with the same saved screens, so its second try does without them.
 */
export function withErrorHandlerScreen<Props extends object>(Scene: ComponentType<Props>) {
  return function GuardedScene(props: Props) {
    const fallback = useRef<FailedRoute>(null)
    const report = useReportDrawFailure(() => fallback.current?.route)
    const startOver = use(StartOverContext)
    const hasDrawn = useRef(false)

    return (
      <ErrorBoundary
        fallbackRender={(failure) => <Fallback {...failure} ref={fallback} />}
        onError={report}
        onReset={() => {
          if (!hasDrawn.current) startOver()
        }}
      >
        <Scene {...props} />
        <FirstDraw
          onDrawn={() => {
            hasDrawn.current = true
          }}
        />
      </ErrorBoundary>
    )
  }
}
