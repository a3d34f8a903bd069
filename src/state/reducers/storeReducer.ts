import { createReducer, isAnyOf } from '@reduxjs/toolkit'
import type { AlternativeStore } from '#/packages/address-feature/core/orderRecords'
import type { SavedStore, StoreRecord } from '#/packages/address-feature/core/storeRecord'
import { endsSession } from '../actions/endsSession'
import { rootActions } from '../rootActions'
import type { Failure, StoreDistance } from '../types'
import { byMostRecentlyUsed, withAccountEntries, withoutAccountEntries } from './rememberedEntries'

type StoreState = {
  savedStores: SavedStore[]
  currentStore?: StoreRecord
  /** The store chosen first, when the order was diverted to another. */
  originalStore?: StoreRecord
  passiveSales: { alternativeStores: AlternativeStore[]; alternativeStoresAddress?: string }
  storeDistances: StoreDistance[]
  error?: Failure
}

const initialState: StoreState = {
  savedStores: [],
  passiveSales: { alternativeStores: [] },
  storeDistances: [],
}

/** Stamps the store as just used. Stores picked on this device come first, then the account's. */
function rememberStore(savedStores: SavedStore[], store: StoreRecord): SavedStore[] {
  const known = savedStores.find(({ storeNo }) => storeNo === store.storeNo)
  const used = { ...(known ?? { ...store, saved: false, hidden: false }), lastUsed: Date.now() }
  const ordered = [used, ...savedStores.filter((entry) => entry !== known)].sort(byMostRecentlyUsed)
  return [...ordered.filter(({ saved }) => !saved), ...ordered.filter(({ saved }) => saved)]
}

export const storeReducer = createReducer(initialState, (builder) =>
  builder
    .addCase(rootActions.clearStore, (state) => {
      state.currentStore = undefined
      state.passiveSales = initialState.passiveSales
    })
    .addCase(rootActions.addSavedStores, (state, { stores }) => {
      state.savedStores = withAccountEntries(
        state.savedStores,
        stores,
        (one, other) => one.storeNo === other.storeNo,
      )
    })
    .addCase(rootActions.setSavedStores, (state, { stores }) => {
      state.savedStores = [...stores]
    })
    .addCase(rootActions.resetSavedStores, (state) => {
      state.savedStores = []
    })
    .addCase(rootActions.retrievedStoreDistances, (state, { storeDistances }) => {
      state.storeDistances = storeDistances
    })
    .addCase(rootActions.retrievedStoreAlternativeStores, (state, action) => {
      state.passiveSales = {
        alternativeStores: action.storeAlternativeStores,
        alternativeStoresAddress: action.alternativeStoresAddress,
      }
    })
    .addCase(rootActions.selectStoreFail, (state, { payload }) => {
      state.error = payload
    })
    .addMatcher(endsSession, (state) => {
      state.savedStores = withoutAccountEntries(state.savedStores)
    })
    .addMatcher(
      isAnyOf(rootActions.selectStore, rootActions.setStore),
      (state, { store, originalStore, remember }) => {
        if (!store || remember) state.error = undefined
        if (!store) return
        if (remember) state.savedStores = rememberStore(state.savedStores, store)
        state.currentStore = store
        state.originalStore = originalStore
      },
    )
    .addMatcher(isAnyOf(rootActions.addCustomerAddress, rootActions.alternativeStoreSelected), (state) => {
      state.currentStore = undefined
      state.originalStore = undefined
      state.error = undefined
    }),
)
