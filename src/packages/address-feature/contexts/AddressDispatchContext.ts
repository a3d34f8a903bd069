'use no memo' // The compiler cannot tell that a hook taken from a context is the same on every draw.

import { createContext } from 'react'
import type { Address } from '../core/address'
import type { OrderingTimeSlots, OrderTime, ServiceMethod, TimeSlotAvailability } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { useProvided } from './useProvided'

/** Is handed the start of an order once nothing can keep it from succeeding, to run it or to let it go. */
export type WhenReady = (start: () => void) => void

/** The package's only way to change the order. A change begins with the service method and ends with the start. */
export type OrderWrites = {
  setStore: (store: StoreRecord) => void
  /** Which of a store's pickup points is meant. The host loads the store with it, so it is written first. */
  setPickupLocation: (locationId: string | undefined) => void
  /** Asks again for the record of the order's store. */
  reloadStore: () => void
  addCustomerAddressToOrder: (address: Address) => void
  restartOrder: () => void
  resetCurrentStore: () => void
  resetAutoCompleteScenario: () => void
  setServiceMethod: (serviceMethod: ServiceMethod) => void
  setOrderTime: (orderTime?: OrderTime) => void
  /**
   * Tells whether the order has started; the host explains a failure, which leaves the order as it was.
   * Without a slot the order is for now. The ordering times tell whether the store is diverted.
   */
  startOrder: (
    slot?: TimeSlotAvailability,
    openingHours?: OrderingTimeSlots,
    whenReady?: WhenReady,
  ) => Promise<boolean>
}

export type DispatchSource = { useSourceDispatch: () => OrderWrites }

export const AddressDispatchContext = createContext<DispatchSource | undefined>(undefined)

/** @public */
export const useModalDispatch = () => useProvided(AddressDispatchContext)

export const useSourceDispatch = () => useModalDispatch().useSourceDispatch()
