/*
 * Shows a button that opens the debug tools, if the debug context asks for one.
 */
import { Button } from '#/packages/ubo-ux'
import { useDebug } from '../contexts/AddressFeatureContext'
import { useHostAction } from './useHostAction'

export function DebugButton() {
  const { showDebugButton, onDebugButtonClick } = useDebug()
  const running = useHostAction()
  // This return has to stay below the hooks, which must run on each render.
  if (!showDebugButton) return null

  return (
    <Button
      trackingId="debug-open"
      type="secondary"
      size="large"
      align="left"
      iconLeft="bug-report"
      label="Open Debug"
      onPress={running(onDebugButtonClick)}
    />
  )
}
