import { useEffect, useEffectEvent } from 'react'
import type { ServiceMethod } from '../core/orderRecords'
import { useTimedOrder } from './useTimedOrder'

/** The times that this store keeps for this service method, loaded as soon as both are known. */
export function useFixedOrderingTimes(storeNo: number | undefined, serviceMethod: ServiceMethod | undefined) {
  const { fetchOrderingTimes, openingHours, hasFailed } = useTimedOrder()

  function load() {
    if (storeNo && serviceMethod) void fetchOrderingTimes(storeNo, serviceMethod)
  }
  const loadOnChange = useEffectEvent(load)
  useEffect(() => loadOnChange(), [storeNo, serviceMethod])

  return { openingHours, hasFailed, retry: load, fetchOrderingTimes }
}
