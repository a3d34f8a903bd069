import sortBy from 'lodash/sortBy'
import type { StoreQuery, StoresAlternativeDistancesQuery } from '#/graphql/generated/types'
import type { CustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import type { StoreDistance } from '#/state/types'

export function createStoresAlternativeDistanceInput(
  storeNo: number,
  address: CustomerAddress | undefined,
  countryCode: string,
) {
  const customerAddress = {
    streetName: address?.streetName ?? undefined,
    streetNumber: address?.streetNo ?? undefined,
    suburb: address?.suburb ?? undefined,
    postalCode: address?.postCode ?? undefined,
    state: address?.state ?? undefined,
    unitNumber: address?.unitNo ?? undefined,
    buildingName: address?.buildingName ?? undefined,
  }
  return { input: { countryCode, storeNo, customerAddress } }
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
