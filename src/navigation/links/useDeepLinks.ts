import { use, useEffect, useEffectEvent, useRef, useState } from 'react'
import { OAUTH_REDIRECT_URL } from '#/features/auth/identity-provider/getConfig'
import { serviceMethodFromPath } from '#/features/order-start/last-order/startLinks'
import { useDeliveryPickupRedirect } from '#/packages/address-feature/start-routing/useDeliveryPickupRedirect'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useConfig } from '#/services/market/ConfigContext'
import { extractQueryParams } from '#/services/routing/extractQueryParams'
import { isLaunchRouted, launchLink, markLaunchAsRouted } from '#/services/routing/launchLink'
import { getCurrentRoute, navigationRef, resetRoot } from '#/services/routing/navigationRef'
import { paymentStage } from '#/services/routing/paymentStage'
import { useDeepLinkListener } from '#/services/routing/useDeepLinkListener'
import { useAppStore } from '#/state/hooks'
import { ReturningCustomerContext } from '../ReturningCustomerContext'
import { linkTarget } from './linkTarget'
import { useParameterHandlers } from './parameterHandlers'
import { useRequestAppReview } from './useRequestAppReview'

/** Sheets of the new home screen rather than routes. */
const HOME_SHEETS = ['pickup_autocomplete_overlay', 'delivery_autocomplete_overlay']

/**
 * A return that someone else is waiting for: the checkout, from a bank or a payment app, or a sign-in,
 * whose answer Android also delivers as a link and which may well contain "login".
 */
const isAwaitedElsewhere = (link: string) => link.includes('payment') || link.startsWith(OAUTH_REDIRECT_URL)

/** Routes the link that started the app, and every one that reaches it afterwards. */
export function useDeepLinks(): void {
  const store = useAppStore()
  const { country } = useConfig()
  const hasNewHome = useFeatureBool('LovableHome')
  const { getRedirectPath } = useDeliveryPickupRedirect()
  const parameterHandlers = useParameterHandlers()
  const requestAppReview = useRequestAppReview()
  const { owesConfirmation } = use(ReturningCustomerContext)
  const [hasStartedOnMenu] = useState(owesConfirmation)
  const newerLink = useRef<string>(undefined)

  function open(link: string, path: string, params?: object) {
    const name = getRedirectPath({ path }) ?? path
    const routes =
      hasNewHome && HOME_SHEETS.includes(name)
        ? [{ name: 'home', params: { ...params, deepLinkUrl: link } }]
        : [{ name: 'home' }, { name, params }]
    resetRoot({ index: routes.length - 1, routes })
  }

  function handle(link: string | null, isLaunchLink = false) {
    markLaunchAsRouted(store)
    if (!link || !navigationRef.isReady() || country === null || isAwaitedElsewhere(link)) return
    // Dropped, not put off: it would take the customer away from the order that they have just paid for.
    if (paymentStage() === 'paying') return

    const parameters = extractQueryParams(link)
    for (const handler of parameterHandlers) handler(parameters)
    // The order that this link asks for has just been started; its search would throw that away.
    if (isLaunchLink && hasStartedOnMenu && serviceMethodFromPath(link)) return

    const target = linkTarget(link)
    if (target === 'review') void requestAppReview()
    else if (target === 'tracker') open(link, target, { ...parameters, fromDeepLink: true })
    else if (target) open(link, target)
  }

  // The launch link may be heard here as well. So until it is known a link waits, and only the newest acts.
  useDeepLinkListener(({ url }) => {
    if (isLaunchRouted(store)) handle(url)
    else newerLink.current = url
  })

  const handleLaunchLink = useEffectEvent(handle)
  useEffect(() => {
    let isMounted = true
    void getCurrentRoute()
      .then(() => launchLink(store))
      .then((link) => {
        if (isMounted) handleLaunchLink(newerLink.current ?? link, true)
      })
    return () => {
      isMounted = false
    }
  }, [store])
}
