import noop from 'lodash/noop'
import type { OrderWrites } from '../contexts/AddressDispatchContext'
import { type MethodSelections, useChangeOrderDetailsComponent } from '../contexts/ChangeOrderDetailsContext'

/** Order writes that go to the held selections and leave the running order alone. */
export function useHeldOrderWrites(): Omit<OrderWrites, 'restartOrder' | 'reloadStore'> {
  const { tempStateChangeOrderDetails, setTempStateChangeOrderDetails: hold } =
    useChangeOrderDetailsComponent()
  const method = tempStateChangeOrderDetails?.selectedServiceMethod

  // A store or a time that belongs to no method makes the selections start over.
  const holdForMethod = (selections: MethodSelections) => hold(method && { [method]: selections })

  return {
    resetCurrentStore: noop,
    resetAutoCompleteScenario: noop,
    setServiceMethod: (selectedServiceMethod) => hold({ selectedServiceMethod }),
    addCustomerAddressToOrder: (selectedDeliveryAddress) =>
      hold({ Delivery: { selectedDeliveryAddress }, selectedServiceMethod: 'Delivery' }),
    setStore: (selectedStore) => holdForMethod({ selectedStore }),
    setPickupLocation: (locationId) => hold({ Pickup: { locationId } }),
    setOrderTime: (selectedOrderTime) => holdForMethod({ selectedOrderTime }),
    startOrder: (slot) => {
      holdForMethod({ selectedOrderTime: slot?.slotTime })
      return Promise.resolve(true)
    },
  }
}
