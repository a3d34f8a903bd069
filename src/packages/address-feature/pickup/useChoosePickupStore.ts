import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useStoreSelect } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import { useContinuePickup } from './useContinuePickup'

export function useChoosePickupStore() {
  const { getStore, isLoading } = useStoreSelect()
  const { setServiceMethod, setStore } = useSourceDispatch()
  const { navigateToTimedOrder } = useNavigation()
  const continuePickup = useContinuePickup()

  async function chooseStore(storeNo: number) {
    const store = await getStore(storeNo)
    if (store?.storeNo !== storeNo) return

    // The method comes first: a held store is filed under the method that is selected.
    setServiceMethod('Pickup')
    setStore(store)
    continuePickup(store, navigateToTimedOrder)
  }

  return { chooseStore: (storeNo: number) => void chooseStore(storeNo), isLoading }
}
