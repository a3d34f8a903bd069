import { useEffect, useEffectEvent } from 'react'
import type { ServiceMethod } from '../core/orderRecords'
import { useTimedOrder } from './useTimedOrder'

/** The times that this store keeps for this service method, loaded as soon as both are known. */
export function useFixedOrderingTimes(storeNo: number | undefined, serviceMethod: ServiceMethod | undefined) {
  const { fetchOrderingTimes, openingHours } = useTimedOrder()
  const load = useEffectEvent(fetchOrderingTimes)

  useEffect(() => {
    if (storeNo && serviceMethod) void load(storeNo, serviceMethod)
  }, [storeNo, serviceMethod])

  return openingHours
}
