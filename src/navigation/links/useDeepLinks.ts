import noop from 'lodash/noop'
import { useEffect, useEffectEvent } from 'react'
import { useDeliveryPickupRedirect } from '#/packages/address-feature/start-routing/useDeliveryPickupRedirect'
import { links } from '#/platform/links'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useConfig } from '#/services/market/ConfigContext'
import { extractQueryParams } from '#/services/routing/extractQueryParams'
import { getCurrentRoute, navigationRef, resetRoot } from '#/services/routing/navigationRef'
import { useDeepLinkListener } from '#/services/routing/useDeepLinkListener'
import { useAppStore } from '#/state/hooks'
import { isPaymentLink, linkTarget } from './linkTarget'
import { useParameterHandlers } from './parameterHandlers'
import { requestAppReview } from './requestAppReview'

/** Sheets of the new home screen rather than routes. */
const HOME_SHEETS = ['pickup_autocomplete_overlay', 'delivery_autocomplete_overlay']

// The navigation is mounted anew after an outage, and the system still names the same launch link then.
// The store lives exactly as long as one launch, so it stands for it.
const handledLaunches = new WeakSet<object>()

/** Routes the link that started the app, and every one that reaches it afterwards. */
export function useDeepLinks(): void {
  const store = useAppStore()
  const { country } = useConfig()
  const hasNewHome = useFeatureBool('LovableHome', false)
  const { getRedirectPath } = useDeliveryPickupRedirect()
  const parameterHandlers = useParameterHandlers()

  function open(link: string, path: string, params?: object) {
    const name = getRedirectPath({ path }) ?? path
    const routes =
      hasNewHome && HOME_SHEETS.includes(name)
        ? [{ name: 'home', params: { ...params, deepLinkUrl: link } }]
        : [{ name: 'home' }, { name, params }]
    resetRoot({ index: routes.length - 1, routes })
  }

  function handle(link: string | null) {
    if (!link || !navigationRef.isReady() || country === null || isPaymentLink(link)) return

    const parameters = extractQueryParams(link)
    for (const handler of parameterHandlers) handler(parameters)

    const target = linkTarget(link)
    if (target === 'review') void requestAppReview()
    else if (target === 'tracker') open(link, target, { ...parameters, fromDeepLink: true })
    else if (target) open(link, target)
  }

  useDeepLinkListener(({ url }) => handle(url))

  const handleLaunchLink = useEffectEvent(handle)
  useEffect(() => {
    let isMounted = true
    getCurrentRoute()
      .then(() => links.launchLink())
      .then((link) => {
        if (!isMounted || handledLaunches.has(store)) return
        handledLaunches.add(store)
        handleLaunchLink(link)
      }, noop)
    return () => {
      isMounted = false
    }
  }, [store])
}
