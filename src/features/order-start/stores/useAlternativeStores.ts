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
  const kept = useAppSelector((state) => state.storeReducer.passiveSales.alternativeStores)
  const [track, { loading, error }] = useLatestRequest<StoresAlternativeStoresQuery>()

  async function fetchStores(orderTime?: string | null) {
    const { currentStore: store, passiveSales } = getState().storeReducer
    const address = selectSelectedDeliveryAddress(getState())
    if (!store || !address || passiveSales.alternativeStoresAddress === address.displayAddress) return

    const input = createStoresAlternativeStoresInput(store, address, orderTime)
    const outcome = await track(fetchQuery(storesAlternativeStoresQuery, { input }))
    if (!outcome?.data) return

    const state = getState()
    dispatch(
      rootActions.retrievedStoreAlternativeStores(
        createStoreAlternativeStores(outcome.data.storeAlternativeStores, selectSelectedCurrentStore(state)),
        selectSelectedDeliveryAddress(state)?.displayAddress,
      ),
    )
  }

  return { fetchStores, stores: storesOnOffer(kept, currentStore), errors: error, isLoading: loading }
}
