import sortBy from 'lodash/sortBy'
import type { StoreQuery, StoresAlternativeDistancesQuery } from '#/graphql/generated/types'
import { DISTANCE_FIELD_NAMES } from '#/packages/address-feature/core/backendFieldNames'
import { renameFields } from '#/packages/address-feature/core/renameFields'
import type { CustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { StoreDistance } from '#/state/types'

export function createStoresAlternativeDistanceInput(
  storeNo: number,
  address: CustomerAddress | undefined,
  countryCode: string,
) {
  return {
    input: { countryCode, storeNo, customerAddress: renameFields(address ?? {}, DISTANCE_FIELD_NAMES) },
  }
}

/** The order's store, then its alternatives from near to far. Without alternatives there is no list. */
export function createStoreDistances(
  store: StoreQuery['store'],
  answer: StoresAlternativeDistancesQuery['storesAlternativeDistances'],
): StoreDistance[] {
  const alternatives = answer?.alternativeStoreDistances ?? []
  if (!store || alternatives.length === 0) return []

  return [
    { storeNo: store.storeNo, storeName: store.media?.name ?? '', distanceInMeters: 0, timeInSeconds: 0 },
    ...sortBy(alternatives, 'distanceInMeters'),
  ]
}
