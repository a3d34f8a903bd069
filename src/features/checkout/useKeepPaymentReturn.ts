import noop from 'lodash/noop'
import { useEffect, useEffectEvent } from 'react'
import { links } from '#/platform/links'
import { useDeepLinkListener } from '#/services/routing/useDeepLinkListener'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppDispatch } from '#/state/hooks'
import { paymentReturnPath } from './paymentReturn'

/**
 * Keeps a payment app's link for the checkout, which at launch and during an outage has yet to be restored.
 * Call it above the screens, so that the launch link is read once.
 */
export function useKeepPaymentReturn(): void {
  const dispatch = useAppDispatch()

  function keep(link: string | null) {
    if (link && paymentReturnPath(link)) dispatch(deepLinkActions.setPaymentReturn(link))
  }

  useDeepLinkListener(({ url }) => keep(url))

  const keepLaunchLink = useEffectEvent(keep)
  useEffect(() => {
    links.launchLink().then((link) => keepLaunchLink(link), noop)
  }, [])
}
