import type { StoreQuery, StoreSearchQuery } from '#/graphql/generated/types'

type Store = NonNullable<StoreQuery['store']> &
  Pick<StoreSearchQuery['storeSearch'][number], 'serviceMethods'>

/** A store picked from a list has only its first four fields for certain, until it is loaded by number. */
export type StoreRecord = Pick<Store, 'storeNo' | 'media' | 'geo' | 'timeZone'> &
  Partial<Omit<Store, 'priceInfo'>> & { priceInfo?: Partial<Store['priceInfo']> }

/** An answer without a store, or with one that has no number to order from, is a failed load. */
export function requireStore({ store }: StoreQuery) {
  if (!store?.storeNo) throw new Error('The store was not found')
  return store
}

/** A store of the customer's account (`saved`), or one picked on this device. */
export type SavedStore = StoreRecord & { lastUsed?: number; saved?: boolean; hidden?: boolean }

/** @public */
export const StoreTypes = { Recent: 'recent', Saved: 'saved' } as const
