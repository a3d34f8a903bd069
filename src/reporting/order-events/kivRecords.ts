/*
 * Defines the plain records that lie between the app state and the event builders. KivMappers has
 * one getter for each record, and a builder takes just the records it needs. A change of state
 * layout therefore ends at the mappers.
 */
import type { KivSession } from '#/graphql/generated/types'
import type { LocalOrderHistoryEntry } from '#/ordering/order/localOrderHistory'

// What the event builders read. They know nothing of the store; the mappers fill these records from it.

export type LocaleRecord = {
  language: string
  countryCode: string | undefined
}

export type CurrentOrderRecord = {
  /**
   * Required though it may be undefined, so a mapper cannot leave it out unnoticed.
   */
  advanceOrderId: string | undefined
  deliveryInstructions?: string | null
  displayAddress?: string | null
  paymentMethod?: string | null
  hasSelectedDeliveryAddress: boolean
  isBasketEmpty: boolean
  basketHeaderData?: { serviceMethod?: string | null; time?: string | null }
}

export type CustomerRecord = {
  name?: string
  mobileNumber?: string
  localOrderHistory: readonly LocalOrderHistoryEntry[]
}

/**
 * The quantities here are the defaults that basket changes are added to or taken from.
 */
export type RecipeEntries = readonly { ingredient: { code: string }; quantity: number }[] | null | undefined

export type Recipe = {
  base?: { code: string } | null
  toppings?: RecipeEntries
  options?: RecipeEntries
}

export type Menu = readonly {
  type: string
  code: string
  /**
   * A size without a code is the one used for lines that have no size.
   */
  sizes?: readonly { code?: string | null; recipe?: Recipe | null }[] | null
}[]

export type StoreRecord = {
  storeNumber?: string
  timeZone?: string
  menu: Menu
}

export type KivMappers = {
  getLocale: () => LocaleRecord
  getCurrentOrder: () => CurrentOrderRecord
  getCustomer: () => CustomerRecord
  getStore: () => StoreRecord
  getSession: () => KivSession
}
