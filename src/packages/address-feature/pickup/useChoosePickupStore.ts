import { useEffect } from 'react'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useStoreSelect } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import { useLatestTurn } from '../core/useLatestTurn'
import { StoreDeliveryErrorCodes } from '../delivery-search/deliverySearchErrorCodes'
import type { SetPickupSearchError } from './pickupSearch'
import { useContinuePickup } from './useContinuePickup'

type Options = { searchInput: string; isCovered: boolean | undefined; setError: SetPickupSearchError }

export function useChoosePickupStore({ searchInput, isCovered, setError }: Options) {
  const { getStore, isLoading } = useStoreSelect()
  const { setServiceMethod, setPickupLocation, setStore } = useSourceDispatch()
  const { navigateToTimedOrder } = useNavigation()
  const continuePickup = useContinuePickup()
  const startTurn = useLatestTurn()

  // Typing ends a choice whose store is still on its way, and so does a link that opens another screen.
  useEffect(() => void startTurn(), [searchInput, isCovered, startTurn])

  async function chooseStore(storeNo: number, locationId?: string) {
    const isLatest = startTurn()
    const store = await getStore(storeNo, undefined, locationId)
    if (!isLatest()) return
    if (store?.storeNo !== storeNo)
      return setError({ errorCode: StoreDeliveryErrorCodes.ErrorFindingDeliveryStore })

    // The method comes first: a held store is filed under the method that is selected.
    setServiceMethod('Pickup')
    setPickupLocation(locationId)
    setStore(store)
    continuePickup(store, navigateToTimedOrder)
  }

  return {
    chooseStore: (storeNo: number, locationId?: string) => void chooseStore(storeNo, locationId),
    isLoading,
  }
}
