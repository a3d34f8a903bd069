import noop from 'lodash/noop'
import { useEffect } from 'react'
import { appState } from '#/platform/app-state'
import { notifications } from '#/platform/notifications'
import { system } from '#/platform/system'

async function clearBadge() {
  if (await notifications.isBadgeAllowed()) await notifications.setBadgeCount(0)
}

/** Clears the icon's badge whenever the app is opened. Android's launchers do that themselves. */
export function useBadgeReset(): void {
  useEffect(() => {
    if (system.os === 'android') return

    clearBadge().catch(noop)
    return appState.subscribe((state) => {
      if (state === 'active') clearBadge().catch(noop)
    })
  }, [])
}
