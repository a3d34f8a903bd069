// These two follow the simulator's events from the start, before the app first asks for them.
import '#/platform/app-state'
import '#/platform/back-button'
import { isFrameHost } from '#/platform/simulator/isFrameHost'
import { keepCoveredScreensLaidOut } from './keepCoveredScreensLaidOut'
import { PhoneFrame } from './PhoneFrame'
import { SystemDialogs } from './SystemDialogs'
import type { DeviceFrameProps } from './types'

keepCoveredScreensLaidOut()

/** What a phone puts around an app: a screen of a phone's size, and the system's own dialogs. */
export function DeviceFrame({ children }: DeviceFrameProps) {
  if (isFrameHost) return <PhoneFrame />
  return (
    <>
      {children}
      <SystemDialogs />
    </>
  )
}
