import { useEffect, useEffectEvent } from 'react'
import { useAppSelector } from '#/state/hooks'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { useTimedOrder } from './useTimedOrder'

/** The ordering times of a store for the order's service method, loaded as soon as the store is known. */
export function useStoreTimes(storeNo: number | undefined) {
  const serviceMethod = useAppSelector((state) => selectBasketHeaderData(state)?.serviceMethod ?? 'Pickup')
  const { fetchOrderingTimes, openingHours, loading, hasFailed } = useTimedOrder()

  function loadTimes() {
    if (storeNo) void fetchOrderingTimes(storeNo, serviceMethod)
  }
  const loadOnChange = useEffectEvent(loadTimes)
  useEffect(() => loadOnChange(), [storeNo, serviceMethod])

  return { serviceMethod, openingHours, loading, hasFailed, retry: loadTimes }
}
