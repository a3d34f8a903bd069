import { createAction } from '@reduxjs/toolkit'
import type { AlternativeStore } from '#/packages/address-feature/core/orderRecords'
import type { SavedStore, StoreRecord } from '#/packages/address-feature/core/storeRecord'
import type { Failure, StoreDistance } from '../types'
import { createFieldAction } from './createFieldAction'

export const storeActions = {
  selectStore: createFieldAction(
    'STORE:select-store',
    (store?: StoreRecord | null, remember: boolean = true, originalStore?: StoreRecord) => ({
      store,
      originalStore,
      remember,
    }),
  ),
  setStore: createFieldAction(
    'STORE:set-store',
    (store?: StoreRecord | null, originalStore?: StoreRecord) => ({
      store,
      originalStore,
      remember: true,
    }),
  ),
  resetSavedStores: createFieldAction('STORE:reset-saved-store', () => ({})),
  addSavedStores: createFieldAction('STORE:add-saved-stores', (stores: SavedStore[]) => ({ stores })),
  setSavedStores: createFieldAction('STORE:set-saved-stores', (stores: SavedStore[]) => ({ stores })),
  alternativeStoreSelected: createFieldAction('STORE:AlternativeSelected', (storeNo: number) => ({
    storeNo,
  })),
  retrievedStoreDistances: createFieldAction(
    'STORE:StoreDistancesRetrieved',
    (storeDistances: StoreDistance[]) => ({ storeDistances }),
  ),
  retrievedStoreAlternativeStores: createFieldAction(
    'STORE:StoreAlternativeStoresRetrieved',
    (storeAlternativeStores: AlternativeStore[], alternativeStoresAddress?: string) => ({
      storeAlternativeStores,
      alternativeStoresAddress,
    }),
  ),
  resetCurrentStore: createAction('STORE:reset-current-store'),
  selectStoreFail: createAction<Failure>('STORE:ERROR'),
  clearStore: createAction('STORE:clear-store'),
}
