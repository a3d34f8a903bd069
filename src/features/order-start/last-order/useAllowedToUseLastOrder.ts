import { useEffect, useState } from 'react'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { StartJourneyReason } from '#/packages/address-feature/core/StartJourneyReason'
import { links } from '#/platform/links'
import { useOneTrust } from '#/reporting/consent/ConsentContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { getRoute, navigationRef } from '#/services/routing/navigationRef'
import { useDeepLinkListener } from '#/services/routing/useDeepLinkListener'
import { useAppSelector } from '#/state/hooks'
import { getBasket } from '#/state/selectors/basketSelectors'
import { hasInternetConnectedSelector } from '#/state/selectors/sessionSelectors'
import { isDeeplinkAllowed, serviceMethodFromPath } from './startLinks'

/** The routes on which the shortcut may start, with the service method that each stands for. */
const START_ROUTES: Record<string, ServiceMethod | undefined> = {
  home: undefined,
  delivery_autocomplete: 'Delivery',
  delivery_autocomplete_overlay: 'Delivery',
  pickup_autocomplete: 'Pickup',
  pickup_autocomplete_overlay: 'Pickup',
}

type LinkVerdict = { isAllowed: boolean; serviceMethod?: ServiceMethod }

/** A refused link takes nothing back that an earlier one allowed. */
function withLink(verdict: LinkVerdict, link: string | null | undefined): LinkVerdict {
  if (!link) return { ...verdict, isAllowed: true }
  return isDeeplinkAllowed(link) ? { isAllowed: true, serviceMethod: serviceMethodFromPath(link) } : verdict
}

/** Whether a returning customer may be taken straight to the menu with their last order's details. */
export function useAllowedToUseLastOrder() {
  const startsOnMenu = useFeatureBool('StartUserJourneyOnMenu')
  const hasLovableHome = useFeatureBool('LovableHome')
  const { consents, isLoading: isConsentLoading } = useOneTrust()
  const isOffline = useAppSelector(hasInternetConnectedSelector) === false
  const hasLines = useAppSelector((state) => getBasket(state).lines.length > 0)
  const [firstRoute] = useState(() => getRoute(navigationRef)[0] ?? 'home')
  const [link, setLink] = useState<LinkVerdict>({ isAllowed: false, serviceMethod: START_ROUTES[firstRoute] })
  const [isLinkPending, setIsLinkPending] = useState(true)

  useEffect(() => {
    async function checkInitialUrl() {
      const launchLink = await links.launchLink().catch(() => undefined)
      setLink((verdict) => withLink(verdict, launchLink))
      setIsLinkPending(false)
    }
    void checkInitialUrl()
  }, [])
  useDeepLinkListener(({ url }) => setLink((verdict) => withLink(verdict, url)))

  function findRefusal() {
    if (!startsOnMenu || !hasLovableHome) return StartJourneyReason.FeatureNotEnabled
    if (hasLines) return StartJourneyReason.OrderInProgress
    if (!(firstRoute in START_ROUTES)) return StartJourneyReason.NavigationPathNotSupported
    if (!consents.Functional) return StartJourneyReason.ConsentNotGiven
    return link.isAllowed ? undefined : StartJourneyReason.DeeplinkNotSupported
  }

  // The consent manager waits for a connection; the splash must not.
  const isLoading = (isConsentLoading && !isOffline) || isLinkPending
  const unsuccessfulReason = isLoading ? undefined : findRefusal()
  return {
    isLoading,
    isAllowedToUseLastOrder: !isLoading && !unsuccessfulReason,
    unsuccessfulReason,
    pathServiceMethod: link.serviceMethod,
  }
}
