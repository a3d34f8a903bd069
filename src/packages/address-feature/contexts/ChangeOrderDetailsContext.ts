import { createContext } from 'react'
import type { Address } from '../core/address'
import type { OrderTime, ServiceMethod } from '../core/orderRecords'
import type { StoreRecord } from '../core/storeRecord'
import { useProvided } from './useProvided'

export type MethodSelections = { selectedStore?: StoreRecord; selectedOrderTime?: OrderTime }

/** One set for each service method, so that switching back and forth loses nothing. */
export type OrderSelections = {
  Pickup: MethodSelections & { locationId?: string }
  Delivery: MethodSelections & { selectedDeliveryAddress?: Address }
  selectedServiceMethod?: ServiceMethod
}

/** What the customer has chosen while changing a running order, and not yet confirmed. */
export type ChangeOrderDetails = {
  /** Absent until a pickup store or a delivery address is held. */
  tempStateChangeOrderDetails: OrderSelections | undefined
  /**
   * Merges the update, or clears everything without one. A `selectedOrderTime` or `locationId` key counts
   * even when it is empty; a store, an address or a method is only ever replaced by another.
   */
  setTempStateChangeOrderDetails: (update?: Partial<OrderSelections>) => void
  serviceMethod: ServiceMethod | undefined
  selectedDeliveryAddress: Address | undefined
  selectedStore: StoreRecord | undefined
  selectedOrderTime: OrderTime
}

export const ChangeOrderDetailsContext = createContext<ChangeOrderDetails | undefined>(undefined)

export const useChangeOrderDetailsComponent = () => useProvided(ChangeOrderDetailsContext)
