import { useState } from 'react'
import { useAnalyticsReporter, useOrderTimes, useStoreSelect } from '../contexts/AddressFeatureContext'
import type { OrderingTimeSlots, ServiceMethod } from '../core/orderRecords'
import { StartJourneyReason } from '../core/StartJourneyReason'
import type { StoreRecord } from '../core/storeRecord'
import { useLoadEffect } from '../core/useLoadEffect'

export type StoreAndTimes = { store: StoreRecord; openingHours: OrderingTimeSlots }

/** Neither field is set when there was nothing to look up. */
export type LookupOutcome<Details> = { details?: Details; reason?: string }

/** Runs a lookup once for each subject, and reports the reason when it finds nothing. */
export function useLookup<Subject, Details>(
  subject: Subject,
  lookUp: (subject: Subject) => Promise<LookupOutcome<Details>>,
) {
  const { reportStartJourneyOnMenuUnsuccessful } = useAnalyticsReporter()
  const [ended, setEnded] = useState<{ subject: Subject; details?: Details }>()

  function end({ details, reason }: LookupOutcome<Details>) {
    if (reason) reportStartJourneyOnMenuUnsuccessful(reason)
    setEnded({ subject, details })
  }
  useLoadEffect(subject, lookUp, end, () => end({ reason: StartJourneyReason.ErrorOccurred }))

  const current = ended?.subject === subject ? ended : undefined
  return { loading: !current, details: current?.details }
}

/** Gives the end of both lookups: a store that takes online orders, with its ordering times. */
export function useLoadStoreAndTimes(serviceMethod: ServiceMethod) {
  const { getStore } = useStoreSelect()
  const { fetchOrderingTimeSlots } = useOrderTimes()

  return async (storeNo: number | undefined): Promise<LookupOutcome<StoreAndTimes>> => {
    const store = storeNo ? await getStore(storeNo) : undefined
    if (!store?.storeNo) return { reason: StartJourneyReason.StoreNotFound }
    if (store.onlineOrderingEnabled === false)
      return { reason: StartJourneyReason.StoreOnlineOrderingDisabled }

    const openingHours = await fetchOrderingTimeSlots(store.storeNo, serviceMethod)
    return openingHours ? { details: { store, openingHours } } : { reason: StartJourneyReason.ErrorOccurred }
  }
}
