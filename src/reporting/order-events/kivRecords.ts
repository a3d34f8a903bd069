import type { KivSession } from '#/graphql/generated/types'
import type { LocalOrderHistoryEntry } from '#/ordering/order/localOrderHistory'

// What the event builders read. They know nothing of the store; the mappers fill these records from it.

export interface LocaleRecord {
  language: string
  countryCode: string | undefined
}

export interface CurrentOrderRecord {
  advanceOrderId: string | undefined
  deliveryInstructions?: string | null
  displayAddress?: string | null
  paymentMethod?: string | null
  hasSelectedDeliveryAddress: boolean
  isBasketEmpty: boolean
  basketHeaderData?: { serviceMethod?: string | null; time?: string | null }
}

export interface CustomerRecord {
  name?: string
  mobileNumber?: string
  localOrderHistory: readonly LocalOrderHistoryEntry[]
}

export type RecipeEntries = readonly { ingredient: { code: string }; quantity: number }[] | null | undefined

export interface Recipe {
  base?: { code: string } | null
  toppings?: RecipeEntries
  options?: RecipeEntries
}

export type Menu = readonly {
  type: string
  code: string
  sizes?: readonly { code?: string | null; recipe?: Recipe | null }[] | null
}[]

export interface StoreRecord {
  storeNumber?: string
  timeZone?: string
  menu: Menu
}

export interface KivMappers {
  getLocale: () => LocaleRecord
  getCurrentOrder: () => CurrentOrderRecord
  getCustomer: () => CustomerRecord
  getStore: () => StoreRecord
  getSession: () => KivSession
}
