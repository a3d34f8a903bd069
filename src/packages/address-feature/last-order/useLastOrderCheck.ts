import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import { useAllowedToUseLastOrder, useAnalyticsReporter } from '../contexts/AddressFeatureContext'
import { StartJourneyReason } from '../core/StartJourneyReason'
import { useDetectPlatform } from '../host/useDetectPlatform'
import { decideStart, type StartDecision } from './decideStart'
import { useLastOrderFetchDelivery } from './useLastOrderFetchDelivery'
import { useLastOrderFetchPickup } from './useLastOrderFetchPickup'
import { useStartJourney } from './useStartJourney'

/** The splash waits for the check. Past this, home is a better offer than the shortcut. */
const PATIENCE_MS = 8000

/** Takes a returning customer straight to the menu, when their last order's details still hold. */
export function useLastOrderCheck() {
  const allowance = useAllowedToUseLastOrder()
  const { lastOrderDetails: lastOrder } = useCustomer()
  const { pickupLoading, pickupDetails } = useLastOrderFetchPickup()
  const { deliveryLoading, deliveryDetails } = useLastOrderFetchDelivery()
  const { reportStartJourneyOnMenuUnsuccessful } = useAnalyticsReporter()
  const startJourney = useStartJourney()
  const decidesAgain = useDetectPlatform().platform === 'web'
  const hasDecided = useRef(false)
  const [result, setResult] = useState({ loading: true, canStartUserJourneyOnMenu: false })

  function conclude({ journey, reason }: StartDecision) {
    hasDecided.current = true
    if (journey) startJourney(journey)
    if (reason) reportStartJourneyOnMenuUnsuccessful(reason)
    setResult({ loading: false, canStartUserJourneyOnMenu: journey !== undefined })
  }

  const decide = useEffectEvent(() => {
    if (hasDecided.current && !decidesAgain) return
    conclude(decideStart({ allowance, lastOrder, pickupDetails, deliveryDetails }))
  })
  const giveUp = useEffectEvent(() => {
    if (!hasDecided.current) conclude({ reason: StartJourneyReason.ErrorOccurred })
  })

  // No lookup can overturn a refusal, so a refused start does not wait for the network.
  const { isLoading, isAllowedToUseLastOrder, pathServiceMethod } = allowance
  const isReady = !isLoading && !(isAllowedToUseLastOrder && (pickupLoading || deliveryLoading))

  useEffect(() => {
    if (isReady) decide()
  }, [isReady, isAllowedToUseLastOrder, pathServiceMethod, lastOrder])

  useEffect(() => {
    if (!result.loading) return
    const timer = setTimeout(() => giveUp(), PATIENCE_MS)
    return () => clearTimeout(timer)
  }, [result.loading])

  return result
}
