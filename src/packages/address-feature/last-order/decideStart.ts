/*
 * Decides whether the last order can start a journey, from findings that were gathered beforehand.
 * It checks permission, then the service method, then the place that method needs, then the
 * looked-up details and finally the store's status. The first check that fails settles the answer.
 */
import type { LastOrderDetails, ServiceMethod } from '../core/orderRecords'
import { StartJourneyReason } from '../core/StartJourneyReason'
import type { LastOrderAllowance } from '../host/hostServices'
import type { StoreAndTimes } from './lastOrderLookup'
import type { DeliveryDetails } from './useLastOrderFetchDelivery'

export type Journey =
  (StoreAndTimes & { serviceMethod: 'Pickup' }) | (DeliveryDetails & { serviceMethod: 'Delivery' })

/** Neither field is set when a lookup has already said why the order cannot start. */
export type StartDecision = { journey?: Journey; reason?: string }

type Findings = {
  allowance: LastOrderAllowance
  lastOrder: LastOrderDetails | undefined
  pickupDetails: StoreAndTimes | undefined
  deliveryDetails: DeliveryDetails | undefined
}

function journeyBy(serviceMethod: ServiceMethod, findings: Findings): Journey | undefined {
  return serviceMethod === 'Pickup'
    ? findings.pickupDetails && { ...findings.pickupDetails, serviceMethod }
    : findings.deliveryDetails && { ...findings.deliveryDetails, serviceMethod }
}

export function decideStart(findings: Findings): StartDecision {
  const { allowance, lastOrder } = findings
  if (!allowance.isAllowedToUseLastOrder) return { reason: allowance.unsuccessfulReason }

  // The link's method wins over the stored one, so the place below is checked for the method in
  // use. A Delivery link on a last order that has just a store number ends as LastOrderNotFound.
  const serviceMethod = allowance.pathServiceMethod ?? lastOrder?.lastServiceMethod
  if (!serviceMethod) return {}

  const lastPlace = serviceMethod === 'Pickup' ? lastOrder?.storeNo : lastOrder?.deliveryAddress
  if (!lastPlace) return { reason: StartJourneyReason.LastOrderNotFound }

  const journey = journeyBy(serviceMethod, findings)
  // Missing details give an empty decision, so a reason the lookup reported is not reported twice.
  if (!journey) return {}
  return journey.openingHours.currentStoreStatus === 'Available'
    ? { journey }
    : { reason: StartJourneyReason.ASAPNotAvailable }
}
