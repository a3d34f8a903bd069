/*
 * Starts from the initial window metrics, so that the children need not wait for a measurement.
 */
import type { PropsWithChildren } from 'react'
import { initialWindowMetrics, SafeAreaProvider } from '#/platform/safe-area'

export function WindowProvider({ children }: PropsWithChildren) {
  return <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
}
