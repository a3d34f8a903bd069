import { links } from '#/platform/links'
import type { StoreRecord } from '../core/storeRecord'
import { useDetectPlatform } from '../host/useDetectPlatform'
import { useRedirectToNonUboOrderSite } from '../start-routing/useRedirectToNonUboOrderSite'

/** Gives the step after a pickup store is chosen: `next`, or on the web the site that takes its orders. */
export function useContinuePickup() {
  const { platform } = useDetectPlatform()
  const { shouldRedirect, redirectTo } = useRedirectToNonUboOrderSite()

  return (store: StoreRecord, next: () => void) => {
    if (platform === 'web' && shouldRedirect(store)) void links.open(redirectTo(store, 'Pickup'))
    else next()
  }
}
