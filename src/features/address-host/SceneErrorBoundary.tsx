/*
 * Catches render errors in whatever it wraps, reports them through `onError` and shows an error
 * view whose button resets the boundary, so the children are mounted anew.
 */
import type { PropsWithChildren } from 'react'
import { ErrorBoundary, type FallbackProps } from 'react-error-boundary'
import { StyleSheet, View } from 'react-native'
import { ErrorView } from '#/components/notices/ErrorView'
import { useReportDrawFailure } from '#/reporting/reports/useReportDrawFailure'
import { getRoute, navigationRef } from '#/services/routing/navigationRef'
import { spacing } from '#/theme/standardTheme'

/** The sheet lies above every screen, so no screen's boundary catches a scene that fails to draw. */
export function SceneErrorBoundary({ children }: PropsWithChildren) {
  // The route is looked up inside a function, because the customer may have changed screens since
  // this component rendered. A null entry becomes undefined.
  const report = useReportDrawFailure(() => getRoute(navigationRef)[1] ?? undefined)
  return (
    <ErrorBoundary FallbackComponent={Fallback} onError={report}>
      {children}
    </ErrorBoundary>
  )
}

function Fallback({ resetErrorBoundary }: FallbackProps) {
  return (
    <View style={styles.scene}>
      <ErrorView resetError={() => resetErrorBoundary()} />
    </View>
  )
}

const styles = StyleSheet.create({
  scene: { flexGrow: 1, gap: spacing.extraExtraLarge, padding: spacing.extraExtraLarge },
})
