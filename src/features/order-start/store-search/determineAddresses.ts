/*
 * Chooses which address lines the store search shows: either the results of a text search or,
 * without them, the settled saved stores followed by the nearby ones. All three sources pass
 * through limitStores, with the location.
 */
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import { limitStores, sortAddressByDistance } from '#/ordering/addresses/storeLines'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'
import type { Position } from '#/platform/location/types'
import { settledStores, type ListedStore } from './settledStores'

const MAX_RESULTS = 20
const MAX_NEARBY_STORES = 20

type Sources = {
  searchText: string
  results?: StoreRecord[]
  savedStores: ListedStore[]
  geoResults?: StoreRecord[]
  location?: Position
}

const asFound = (stores: StoreRecord[]) => stores.map((store) => ({ ...store, saved: false, hidden: false }))

function determineGeoAddresses({ geoResults = [], location }: Sources) {
  // The sort comes after the limit, so it orders just the stores that limitStores gave back.
  return limitStores(asFound(geoResults), MAX_NEARBY_STORES, location, 'geoIcon').sort(sortAddressByDistance)
}

/** The search's results; while nothing is searched, the customer's own stores and those nearby. */
export function determineAddresses(sources: Sources): AddressLine[] {
  const { searchText, results, savedStores, location } = sources
  // An empty result list is still truthy and gives an empty list, while undefined results fall
  // through to the saved and nearby stores.
  if (searchText && results) return limitStores(asFound(results), MAX_RESULTS, location)
  return [
    ...limitStores(settledStores(savedStores), undefined, location, 'recentIcon'),
    ...determineGeoAddresses(sources),
  ]
}
