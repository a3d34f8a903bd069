import { use, useEffect, useState } from 'react'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { StartJourneyReason } from '#/packages/address-feature/core/StartJourneyReason'
import { useOneTrust } from '#/reporting/consent/ConsentContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { launchLink } from '#/services/routing/launchLink'
import { RestoredRoutesContext } from '#/services/routing/RestoredRoutesContext'
import { useDeepLinkListener } from '#/services/routing/useDeepLinkListener'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { getBasket } from '#/state/selectors/basketSelectors'
import { hasInternetConnectedSelector } from '#/state/selectors/sessionSelectors'
import { isDeeplinkAllowed, serviceMethodFromPath } from './startLinks'

type LinkVerdict = { isAllowed: boolean; serviceMethod?: ServiceMethod }

/** A refused link takes nothing back that an earlier one allowed. */
function withLink(verdict: LinkVerdict, link: string | null): LinkVerdict {
  if (!link) return { ...verdict, isAllowed: true }
  return isDeeplinkAllowed(link) ? { isAllowed: true, serviceMethod: serviceMethodFromPath(link) } : verdict
}

/** Whether a returning customer may be taken straight to the menu with their last order's details. */
export function useAllowedToUseLastOrder() {
  const store = useAppStore()
  const startsOnMenu = useFeatureBool('StartUserJourneyOnMenu')
  const hasLovableHome = useFeatureBool('LovableHome')
  const { consents, isLoading: isConsentLoading } = useOneTrust()
  const isOffline = useAppSelector(hasInternetConnectedSelector) === false
  const hasLines = useAppSelector((state) => getBasket(state).lines.length > 0)
  // Restored screens belong to an order, or to a choice, that the customer has not finished.
  const hasRestoredScreens = use(RestoredRoutesContext) !== undefined
  const [link, setLink] = useState<LinkVerdict>({ isAllowed: false })
  const [isLinkPending, setIsLinkPending] = useState(true)

  useEffect(() => {
    async function checkInitialUrl() {
      const initialUrl = await launchLink(store)
      setLink((verdict) => withLink(verdict, initialUrl))
      setIsLinkPending(false)
    }
    void checkInitialUrl()
  }, [store])
  useDeepLinkListener(({ url }) => setLink((verdict) => withLink(verdict, url)))

  // The consent manager waits for a connection; the splash must not.
  const awaitsConsent = isConsentLoading && !isOffline

  /** Whatever can refuse without the consent manager goes first: its download may take seconds. */
  function findRefusal() {
    if (!startsOnMenu || !hasLovableHome) return StartJourneyReason.FeatureNotEnabled
    if (hasLines) return StartJourneyReason.OrderInProgress
    if (hasRestoredScreens) return StartJourneyReason.NavigationPathNotSupported
    if (!isLinkPending && !link.isAllowed) return StartJourneyReason.DeeplinkNotSupported
    return awaitsConsent || consents.Functional ? undefined : StartJourneyReason.ConsentNotGiven
  }

  const unsuccessfulReason = findRefusal()
  const isLoading = !unsuccessfulReason && (awaitsConsent || isLinkPending)
  return {
    isLoading,
    isAllowedToUseLastOrder: !isLoading && !unsuccessfulReason,
    unsuccessfulReason,
    pathServiceMethod: link.serviceMethod,
  }
}
