import cloneDeepWith from 'lodash/cloneDeepWith'
import get from 'lodash/get'
import isPlainObject from 'lodash/isPlainObject'
import omit from 'lodash/omit'
import partition from 'lodash/partition'
import pick from 'lodash/pick'
import { createMigrate, createTransform, type PersistConfig, type PersistedState } from 'redux-persist'
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2'
import { storage } from '#/platform/storage'
import { system } from '#/platform/system'
import { resetCustomerToken } from '#/services/customer/customerToken'
import { TIMEOUT_24HOUR } from './isOneDayAgo'
import { keptForNextOrder } from './reducers/basketReducer'
import { getOrderInitState } from './reducers/currentOrderDetailsReducer'
import type { RootState } from './rootReducer'

const SAVED_SLICES: (keyof RootState)[] = [
  'accountReducer',
  'applicationReducer',
  'basketReducer',
  'currentOrderDetailsReducer',
  'customerReducer',
  'featureReducer',
  'lastOrderDetailsReducer',
  'orderDetailsPillInformationReducer',
  'storeReducer',
  'trackerReducer',
  'voucherReducer',
]

function hasExpired(slice: object, timeField: string): boolean {
  const time: unknown = get(slice, timeField)
  const isTime = typeof time === 'string' || typeof time === 'number'
  return isTime && Date.now() - new Date(time).getTime() > TIMEOUT_24HOUR
}

// The delivery address belongs to the order, which may have been changed since its basket was last priced.
const basketExpiry = createTransform(
  null,
  (basket: object) =>
    hasExpired(basket, 'loadedAt')
      ? { ...keptForNextOrder(basket), ...pick(basket, 'selectedDeliveryAddress') }
      : basket,
  { whitelist: ['basketReducer'] },
)

// A restored order keeps the stamp it came with, so opening the app again does not prolong its life.
const currentOrderExpiry = createTransform(
  (order: object) => ({ __persisted_at: Date.now(), ...order }),
  (order: object) => (hasExpired(order, '__persisted_at') ? getOrderInitState() : order),
  { whitelist: ['currentOrderDetailsReducer'] },
)

type StoredState = PersistedState & { currentOrderDetailsReducer?: unknown; basketDetailsReducer?: unknown }

const isRecord = (value: unknown): value is Record<string, unknown> => isPlainObject(value)

const migrations = {
  0: (state: PersistedState) => state && { ...omit(state, 'varietyReducer'), _persist: state._persist },
  1: (state: StoredState | undefined) =>
    state && {
      ...state,
      currentOrderDetailsReducer: state.currentOrderDetailsReducer ?? state.basketDetailsReducer,
    },
  // The account's addresses get their full names once the next launch finds its lists changed.
  2: (state: PersistedState) => {
    const fromAccount = `${get(state, 'customerReducer.customerId', '')}|`
    return cloneDeepWith(state, (value: unknown, key) => {
      if (key === 'accountLists') return {}
      const isAccounts = isRecord(value) && (value.saved || value.fromAccount)
      return isAccounts ? { ...value, fromAccount } : undefined
    }) as PersistedState
  },
}

/** A slice with something else in the place of a list or a record would fail every launch from now on. */
function isSound(stored: unknown, initial: object): boolean {
  if (!isRecord(stored)) return false
  return Object.entries(initial).every(([field, value]) => {
    if (!(field in stored)) return true
    return Array.isArray(value) ? Array.isArray(stored[field]) : !isRecord(value) || isRecord(stored[field])
  })
}

/** Restores the stored slices that are sound. `onDropped` is called from within the reducer. */
export function mergeSoundSlices(
  onDropped: (slice: string) => void,
): PersistConfig<RootState>['stateReconciler'] {
  return (stored: RootState, original, reduced, config) => {
    const storedSlices = SAVED_SLICES.filter((slice) => stored[slice] !== undefined)
    const [sound, dropped] = partition(storedSlices, (slice) => isSound(stored[slice], reduced[slice]))
    dropped.forEach((slice) => onDropped(slice))
    return autoMergeLevel2({ ...reduced, ...pick(stored, sound) }, original, reduced, config)
  }
}

/**
 * iOS keeps the keychain of a deleted app, so a new installation would open signed in as the last customer. Nothing
 * reads the token, and nothing is saved, before this has ended.
 */
async function loadSavedState(key: string): Promise<string | null> {
  const saved = await storage.loadString(key)
  if (saved === null && system.os === 'ios') await resetCustomerToken()
  return saved
}

export const basePersistConfig: PersistConfig<RootState> = {
  key: 'vantarosApplication',
  version: 2,
  storage: {
    getItem: loadSavedState,
    setItem: (key: string, value: string) => storage.saveString(key, value),
    removeItem: (key: string) => storage.remove(key),
  },
  whitelist: SAVED_SLICES,
  transforms: [basketExpiry, currentOrderExpiry],
  migrate: createMigrate(migrations),
  // Giving up on slow storage would start fresh and then overwrite the saved order.
  timeout: 0,
}
