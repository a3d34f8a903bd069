'use no memo' // The compiler cannot tell that a hook taken from a context is the same on every draw.

import { createContext } from 'react'
import type { Address } from '../core/address'
import type { OrderingTimeSlots, OrderTime, ServiceMethod, TimeSlotAvailability } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { useProvided } from './useProvided'

/** The package's only way to change the order. */
export type OrderWrites = {
  setStore: (store: StoreRecord) => void
  addCustomerAddressToOrder: (address: Address) => void
  restartOrder: () => void
  resetCurrentStore: () => void
  resetAutoCompleteScenario: () => void
  setServiceMethod: (serviceMethod: ServiceMethod) => void
  setOrderTime: (orderTime?: OrderTime) => void
  /** Without a slot the order is for now. The ordering times tell whether the store is diverted. */
  startOrder: (slot?: TimeSlotAvailability, openingHours?: OrderingTimeSlots) => void
}

export type DispatchSource = { useSourceDispatch: () => OrderWrites }

export const AddressDispatchContext = createContext<DispatchSource | undefined>(undefined)

/** @public */
export const useModalDispatch = () => useProvided(AddressDispatchContext)

export const useSourceDispatch = () => useModalDispatch().useSourceDispatch()
