import { useCustomer } from '../contexts/AddressCustomerContext'
import { useLoadStoreAndTimes, useLookup } from './lastOrderLookup'

/** The store that the customer last collected from, as it stands now. */
export function useLastOrderFetchPickup() {
  const { lastOrderDetails } = useCustomer()
  const loadStoreAndTimes = useLoadStoreAndTimes('Pickup')
  const { loading, details } = useLookup(lastOrderDetails?.storeNo, loadStoreAndTimes)

  return { pickupLoading: loading, pickupDetails: details }
}
