/*
 * Adapts the app's loading hooks for stores, order times, alternative stores and tracked orders to
 * the package's loader types. Each adapter passes on a function that starts the request along with
 * the state that shows its progress and outcome. Most of the work is renaming fields and turning
 * null into undefined.
 */
import { useTimedOrder } from '#/features/order-start/order-time/useTimedOrder'
import { useAlternativeStores } from '#/features/order-start/stores/useAlternativeStores'
import { useStoreLookup } from '#/features/order-start/stores/useStoreLookup'
import { useOrder } from '#/features/tracker/useOrder'
import type {
  AlternativeStoresLoader,
  OrderLoader,
  OrderTimesLoader,
  StoreLoader,
} from '#/packages/address-feature/host/hostServices'
import { useLatestRequest } from '#/services/backend/useLatestRequest'

/** The package also looks stores up in the background, so a failure must leave the order's store alone. */
export function useAddressProviderSelectStore(): StoreLoader {
  const { getStore, store, error, loading } = useStoreLookup()
  return {
    // The caller gets the store data straight from the promise, or undefined when the lookup gives
    // no result. The same lookup also feeds `store` and `error` below.
    getStore: async (...request) => (await getStore(...request))?.data,
    store,
    error,
    isLoading: loading,
  }
}

export function useAddressProviderOrderTimes(): OrderTimesLoader {
  const { fetchOrderingTimes, openingHours, loading, error } = useTimedOrder()
  return {
    // A missing result and null time slots both come out as undefined, so the caller has one empty
    // case to handle.
    fetchOrderingTimeSlots: async (storeNo, serviceMethod) =>
      (await fetchOrderingTimes(storeNo, serviceMethod))?.orderingTimeSlots ?? undefined,
    openingHours,
    isLoading: loading,
    error,
  }
}

export function useAddressProviderAlternativeStores(): AlternativeStoresLoader {
  const { fetchStores, stores, errors, isLoading } = useAlternativeStores()
  // The promise is dropped, so callers learn the outcome from `stores` and `errors`.
  return { fetchStores: (orderTime) => void fetchStores(orderTime), stores, errors, isLoading }
}

export function useAddressProviderOrder(): OrderLoader {
  const { fetchOrderAsync } = useOrder()
  // `fetchOrder` returns nothing: the promise goes to `track`, and its outcome comes back as
  // `data` or `error` on a later render.
  const [track, { data, error }] = useLatestRequest<Awaited<ReturnType<typeof fetchOrderAsync>>>()
  return {
    fetchOrder: (orderId) => void track(fetchOrderAsync(orderId)),
    order: data?.order ?? undefined,
    errors: error,
  }
}
