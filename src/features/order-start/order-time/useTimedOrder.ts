import { timedOrderSlotsQuery } from '#/graphql/generated/documents'
import type { TimedOrderSlotsQuery } from '#/graphql/generated/types'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { useHeldOrderingTimes } from '#/packages/address-feature/order-time/useHeldOrderingTimes'
import { fetchQuery } from '#/services/backend/fetchQuery'

export function useTimedOrder() {
  const { load, openingHours, loading, error, hasFailed } = useHeldOrderingTimes<Error>()

  /** Never rejects: a failed load gives nothing. */
  async function fetchOrderingTimes(
    storeNo: number,
    serviceMethod: ServiceMethod,
  ): Promise<TimedOrderSlotsQuery | undefined> {
    const request = fetchQuery(timedOrderSlotsQuery, { storeNo, serviceMethod }).then(
      (data) => ({ data }),
      (failure: Error) => ({ error: failure }),
    )
    return load({ storeNo, serviceMethod }, request)
  }

  return { fetchOrderingTimes, openingHours, loading, error, hasFailed }
}
