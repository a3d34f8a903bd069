/*
 * Offers the alternative stores for the selected delivery address, and fetches them when asked.
 * The list lives in the app state together with the display address it was fetched for. That
 * address both prevents a second fetch and lets storesOnOffer drop a list that belongs to another
 * address.
 */
import { storesAlternativeStoresQuery } from '#/graphql/generated/documents'
import type { StoresAlternativeStoresQuery } from '#/graphql/generated/types'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useLatestRequest } from '#/services/backend/useLatestRequest'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectSelectedDeliveryAddress } from '#/state/selectors/basketSelectors'
import { selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'
import {
  createStoreAlternativeStores,
  createStoresAlternativeStoresInput,
  storesOnOffer,
} from './alternativeStores'

/** The stores that could deliver to the selected address. They are fetched once for each address. */
export function useAlternativeStores() {
  const { dispatch, getState } = useAppStore()
  const currentStore = useAppSelector(selectSelectedCurrentStore)
  const address = useAppSelector(selectSelectedDeliveryAddress)
  const kept = useAppSelector((state) => state.storeReducer.passiveSales)
  const [track, { loading, error }] = useLatestRequest<StoresAlternativeStoresQuery>()

  async function fetchStores(orderTime?: string | null) {
    // The order time plays no part in this check: once a list is kept for the address, calling
    // again with another time fetches nothing.
    if (!currentStore || !address || kept.alternativeStoresAddress === address.displayAddress) return

    const input = createStoresAlternativeStoresInput(currentStore, address, orderTime)
    const outcome = await track(fetchQuery(storesAlternativeStoresQuery, { input }))
    // Nothing is stored without data, so the address stays unrecorded and a later call can try
    // again.
    if (!outcome?.data) return

    // The current store is read afresh, since it may have changed during the request. The address
    // is the one that was asked about, so a list that arrives after a change of address is not
    // taken for the new one's.
    dispatch(
      rootActions.retrievedStoreAlternativeStores(
        createStoreAlternativeStores(
          outcome.data.storeAlternativeStores,
          selectSelectedCurrentStore(getState()),
        ),
        address.displayAddress,
      ),
    )
  }

  return {
    fetchStores,
    stores: storesOnOffer(kept, address, currentStore),
    errors: error,
    isLoading: loading,
  }
}
