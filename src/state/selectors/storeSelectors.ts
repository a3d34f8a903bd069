/*
 * Reads the store slice. The fallback to a remembered store sorts a copy, because sort works in
 * place and would otherwise reorder the state.
 */
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { byMostRecentlyUsed } from '../reducers/rememberedEntries'
import type { RootState } from '../rootReducer'

/** The order's store, else the one used last. */
export const selectCurrentStore = ({ storeReducer }: RootState): StoreRecord | undefined =>
  storeReducer.currentStore ?? [...storeReducer.savedStores].sort(byMostRecentlyUsed)[0]

/**
 * Has no fallback, unlike selectCurrentStore: hasSettledStore needs to know whether the order
 * itself has a store.
 */
export const selectSelectedCurrentStore = (state: RootState) => state.storeReducer.currentStore

export const selectCurrentStoreError = (state: RootState) => state.storeReducer.error

export const selectOriginalStore = (state: RootState) => state.storeReducer.originalStore

export const selectSavedStores = (state: RootState) => state.storeReducer.savedStores

export const selectStoreSurcharges = (state: RootState) => state.storeReducer.currentStore?.surcharges
