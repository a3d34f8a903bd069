/*
 * Resolves the last delivery address in steps that each need the result before: a position for the
 * address, the store that covers it, then that store's details and times. useLookup gets the
 * address and lookUp, and its loading flag and details go back under delivery names.
 * useLastOrderCheck waits on that flag and hands the details to decideStart.
 */
import { useState } from 'react'
import { useCustomer } from '../contexts/AddressCustomerContext'
import type { Address } from '../core/address'
import { StartJourneyReason } from '../core/StartJourneyReason'
import { useStoreDeliverySearch } from '../delivery-search/position/useStoreDeliverySearch'
import { useSearchDeliveryAddressMatch } from '../delivery-search/selection/useSearchDeliveryAddressMatch'
import { type LookupOutcome, type StoreAndTimes, useLoadStoreAndTimes, useLookup } from './lastOrderLookup'

export type DeliveryDetails = StoreAndTimes & { deliveryAddress: Address }

/** The address that the customer last ordered to, with the store that delivers there now. */
export function useLastOrderFetchDelivery() {
  const { lastOrderDetails } = useCustomer()
  // Without a setter this keeps the first render's address, so a later setLastOrderDetails, such
  // as the one in useStartJourney, does not change what is looked up.
  const [lastAddress] = useState(lastOrderDetails?.deliveryAddress)
  const { findMatchingDeliveryAddress } = useSearchDeliveryAddressMatch()
  const { getDeliveryStoreByGeolocation } = useStoreDeliverySearch()
  const loadStoreAndTimes = useLoadStoreAndTimes('Delivery')

  // A provider that is not ready finds no match, and is not waited for: without its flag it never will be.
  async function locate(address: Address): Promise<Address | undefined> {
    if (address.geoLocation) return address
    return (await findMatchingDeliveryAddress(address, 'AddressProvider')).validMatchingAddress
  }

  async function lookUp(address: Address | undefined): Promise<LookupOutcome<DeliveryDetails>> {
    if (!address) return {}
    const deliveryAddress = await locate(address)
    if (!deliveryAddress) return { reason: StartJourneyReason.AddressNotFound }

    const coverage = await getDeliveryStoreByGeolocation(deliveryAddress.geoLocation)
    const { details, reason } = await loadStoreAndTimes(coverage.canDeliver ? coverage.storeNo : undefined)
    // The guard keeps missing details undefined; a spread alone would make an object holding just
    // the address.
    return { details: details && { ...details, deliveryAddress }, reason }
  }

  const { loading, details } = useLookup(lastAddress, lookUp)
  return { deliveryLoading: loading, deliveryDetails: details }
}
