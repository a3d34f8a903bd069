import { links } from '#/platform/links'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { useSourceDispatch } from '../../contexts/AddressDispatchContext'
import type { Address } from '../../core/address'
import type { StoreRecord } from '../../core/storeRecord'
import { useDetectPlatform } from '../../host/useDetectPlatform'
import { useRedirectToNonUboOrderSite } from '../../start-routing/useRedirectToNonUboOrderSite'
import { useSelectionFlags } from '../selection/useSelectionFlags'
import { useDeliveryAddresses } from '../stored-addresses/useDeliveryAddresses'

/** Makes an address the order's, and remembers it. */
export function useSetDeliveryAddress() {
  const { setStore, setServiceMethod, addCustomerAddressToOrder } = useSourceDispatch()
  const { addOrUpdateAddress } = useDeliveryAddresses()
  const { reportDeliveryAddressSelected } = useReportAutoCompleteDelivery()
  const { shouldRedirect, redirectTo } = useRedirectToNonUboOrderSite()
  const { asksForAdditionalFields, keepsOwnAddressList } = useSelectionFlags()
  const isWeb = useDetectPlatform().platform === 'web'

  function processUpdatingDeliveryAddress(
    address: Address,
    store: StoreRecord | undefined,
    next: () => void,
  ) {
    setServiceMethod('Delivery')
    if (store) setStore(store)
    reportDeliveryAddressSelected(address)

    // A web site that asks for the rest of the address at checkout stores it there.
    const id = !isWeb || asksForAdditionalFields ? addOrUpdateAddress(address) : address.id
    // The app's own list gives the order its address by itself.
    if (isWeb || keepsOwnAddressList) addCustomerAddressToOrder({ ...address, id })

    if (store && isWeb && shouldRedirect(store)) void links.open(redirectTo(store, 'Delivery', address))
    else next()
  }

  return { processUpdatingDeliveryAddress }
}
