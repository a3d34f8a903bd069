/*
 * Gives the package its writes to the order, each of which turns a package value into one or more
 * store actions. Nothing here subscribes to the store; state is read at the moment of a write. One
 * flag decides whether a searched address also becomes the order's delivery address.
 */
import { useStartOrder } from '#/features/order-start/start/useStartOrder'
import { withAccountNote } from '#/ordering/addresses/accountCopies'
import type { OrderWrites } from '#/packages/address-feature/contexts/AddressDispatchContext'
import { mapAddressToStoredCustomerAddress } from '#/packages/address-feature/core/addressConverters'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getStoreNumber } from '#/state/selectors/orderSelectors'

export function useAddressProviderDispatch(): OrderWrites {
  const { dispatch, getState } = useAppStore()
  const storesNewModel = useFeatureBool('DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses')
  const { startOrder } = useStartOrder()

  return {
    // One call sends two actions, in this order, so subscribers may see the state between them.
    setStore: (store) => {
      dispatch(rootActions.setStore(store))
      dispatch(rootActions.selectStore(store))
    },
    setPickupLocation: (locationId) => dispatch(rootActions.savePickupStoreLocationId(locationId)),
    // Selects the order's present store again, by the number it has when this is called.
    reloadStore: () => dispatch(rootActions.alternativeStoreSelected(getStoreNumber(getState()))),
    addCustomerAddressToOrder: (address) => {
      // Reading the addresses now, not at render, lets the note be matched against entries added
      // since.
      const { addresses } = getState().customerReducer
      const stored = withAccountNote(mapAddressToStoredCustomerAddress(address), addresses)
      // The search address is written under both models. Only the second write depends on the
      // flag.
      dispatch(rootActions.addSearchAddress(stored))
      // With the old model, the search's own `addDeliveryAddress` is what gives the order its address.
      if (storesNewModel) dispatch(rootActions.addCustomerAddress({ ...stored, saved: false, hidden: false }))
    },
    restartOrder: () => dispatch(rootActions.restartOrder()),
    resetCurrentStore: () => dispatch(rootActions.resetCurrentStore()),
    resetAutoCompleteScenario: () => dispatch(rootActions.resetAutoCompleteScenario()),
    setServiceMethod: (serviceMethod) => dispatch(rootActions.selectServiceMethod({ serviceMethod })),
    // No time is passed on as null. Surcharge notes are emptied with every choice, so those of the
    // former time do not linger.
    setOrderTime: (orderTime) =>
      dispatch(rootActions.selectOrderTime({ orderTime: orderTime ?? null, surchargeNotes: [] })),
    startOrder,
  }
}
