import { useCustomer } from '../contexts/AddressCustomerContext'
import { useSourceDispatch } from '../contexts/AddressDispatchContext'
import { useAnalyticsReporter, useFeatures } from '../contexts/AddressFeatureContext'
import { useNavigation } from '../contexts/AddressNavigationContext'
import type { Address } from '../core/address'
import { useDeliveryAddresses } from '../delivery-search/stored-addresses/useDeliveryAddresses'
import { useDetectPlatform } from '../host/useDetectPlatform'
import type { Journey } from './decideStart'
import type { DeliveryDetails } from './useLastOrderFetchDelivery'

/** Gives the function that starts an order for now with the last order's details. */
export function useStartJourney() {
  const { reportStartJourneyOnMenuSuccessful, reportReturningCustomerOrder } = useAnalyticsReporter()
  const { setStore, setServiceMethod, addCustomerAddressToOrder, startOrder } = useSourceDispatch()
  const { lastOrderDetails, setLastOrderDetails } = useCustomer()
  const { navigateToHome } = useNavigation()
  const { addOrUpdateAddress } = useDeliveryAddresses()
  const [storesNewModel] = useFeatures().featureEnabled(
    'DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses',
  )
  const isWeb = useDetectPlatform().platform === 'web'

  function deliverTo({ deliveryAddress, store }: DeliveryDetails) {
    const address: Address = {
      ...deliveryAddress,
      // The account may have changed what it tells the driver since the address was looked up.
      additionalProperties: lastOrderDetails?.deliveryAddress?.additionalProperties,
      deliveryStoreNo: store.storeNo,
      deliveryAddressStatus: 'CanDelivery',
      methodAddressSelected: 'RecentAddress',
    }
    const id = isWeb ? address.id : addOrUpdateAddress(address)
    if (isWeb || storesNewModel) addCustomerAddressToOrder({ ...address, id })
  }

  return (journey: Journey) => {
    const { serviceMethod, store, openingHours } = journey
    reportStartJourneyOnMenuSuccessful(serviceMethod)
    reportReturningCustomerOrder('Start journey on menu')

    // A diverted start waits for its store, and nothing may see half an order meanwhile.
    const starting = startOrder(undefined, openingHours, (start) => {
      setServiceMethod(serviceMethod)
      setStore(store)
      if (journey.serviceMethod === 'Delivery') deliverTo(journey)
      start()
    })
    void starting.then((hasStarted) => hasStarted || navigateToHome())

    // A link may have asked for the other method.
    if (serviceMethod !== lastOrderDetails?.lastServiceMethod) {
      setLastOrderDetails({ ...lastOrderDetails, lastServiceMethod: serviceMethod })
    }
  }
}
