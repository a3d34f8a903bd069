'use no memo' // The compiler cannot tell that a hook taken from a context is the same on every draw.

import { createContext } from 'react'
import type { Address } from '../core/address'
import type { LastOrderDetails, OrderTime, ServiceMethod } from '../core/orderRecords'
import type { StoredCustomerAddress } from '../core/storedCustomerAddress'
import type { SavedStore, StoreRecord } from '../core/storeRecord'
import { useProvided } from './useProvided'

/** The customer, and the order in progress. */
export type CustomerRecord = {
  customerId: string | undefined
  currentCountryCode: string
  /** The addresses in the host's own form; `addDeliveryAddress` adds to them. */
  storedAddresses: StoredCustomerAddress[]
  /** The addresses in the package's form, which the host only keeps. */
  storedDeliveryAddresses: Address[]
  addDeliveryAddress: (address: Address) => void
  /** A function is given the list of that moment, even when the caller has left the screen. */
  setStoredDeliveryAddresses: (update: Address[] | ((current: Address[]) => Address[])) => void
  storedPickupStores: SavedStore[]
  setStoredPickupStores: (stores: SavedStore[]) => void
  serviceMethod: ServiceMethod | undefined
  selectedStoreNo: number | undefined
  selectedStore: StoreRecord | undefined
  /** The host could not load the record of the order's store. */
  hasStoreFailed: boolean
  /** Which of the store's pickup points the running order is collected from. */
  pickupLocationId: string | undefined
  selectedDeliveryAddress: Address | undefined
  selectedOrderTime: OrderTime
  /** Where the running order is delivered to, whatever the customer has chosen in its place. */
  runningDeliveryAddress?: Address
  lastOrderDetails: LastOrderDetails | undefined
  /** Replaces the whole record. */
  setLastOrderDetails: (details: LastOrderDetails) => void
}

export type CustomerSource = { useCustomer: () => CustomerRecord }

export const AddressCustomerContext = createContext<CustomerSource | undefined>(undefined)

/** @public */
export const useModalCustomer = () => useProvided(AddressCustomerContext)

export const useCustomer = () => useModalCustomer().useCustomer()
