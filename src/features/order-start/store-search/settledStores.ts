import partition from 'lodash/partition'
import takeWhile from 'lodash/takeWhile'
import type { SavedStore } from '#/packages/address-feature/core/storeRecord'

const MAX_SAVED_STORES = 3

/** `isAwaited` until it is known what the store is today. */
export type ListedStore = SavedStore & { isAwaited?: boolean }

/** The first few stores, of which the account's stand above the recent ones. */
function asDrawn(stores: ListedStore[]): ListedStore[] {
  return partition(stores.filter(({ hidden }) => !hidden).slice(0, MAX_SAVED_STORES), 'saved').flat()
}

/**
 * The stores to show. Each waits until no other can come to stand above it, as it would then move under the customer's
 * finger. That is once its place is the same whether all the others load or, of the recent ones, none.
 */
export function settledStores(stores: ListedStore[]): ListedStore[] {
  const ifAllLoad = asDrawn(stores)
  const ifNoRecentLoads = asDrawn(stores.filter(({ isAwaited, saved }) => saved || !isAwaited))
  return takeWhile(ifAllLoad, (store, place) => !store.isAwaited && store === ifNoRecentLoads[place])
}
