/*
 * Flattens stores into one entry for each pickup point, nearest first, and shapes the entries
 * either as rows for the package's lists or in full for a host. Both shapes go through
 * nearestLocations, so they agree on order and address text.
 */
import type { TFunction } from 'i18next'
import sortBy from 'lodash/sortBy'
import type { PackagePickupSearchStoreQuery } from '#/graphql/generated/types'
import { toPascalCase } from '../core/addressText'
import { getFormattedStoreName } from '../formatting/orderTexts'
import {
  transformAttributesToDisplayAddress,
  transFormPickupAddressToAddress,
} from '../providers/pickupAddress'

export type PickupStores = NonNullable<PackagePickupSearchStoreQuery['pickupSearchStore']>

/** One pickup point. A store may have several. */
export type PickupStoreRow = {
  title: string
  subtitle: string
  /**
   * In metres, as formatStoreDistance expects.
   */
  distance: number
  storeNo: number
  locationId?: string
}

const MAX_ROWS = 20

function nearestLocations(stores: PickupStores, limit: number, market: string, language: string) {
  const locations = stores.flatMap((store) =>
    store.locations.map((location) => {
      // The address is turned into attributes first, because the display text is put together from
      // those by market and language.
      const address = transFormPickupAddressToAddress(location.address)
      const displayAddress = transformAttributesToDisplayAddress(address.attributes, market, language)
      // A missing distance counts as 0, so such a point sorts ahead of those farther away.
      return {
        store,
        locationId: location.locationId,
        address,
        displayAddress,
        distance: location.distance ?? 0,
      }
    }),
  )
  // The cut comes after the sort, so the nearest points are kept whichever store they belong to.
  // The limit counts points, not stores, and equal distances keep the order of the answer.
  return sortBy(locations, 'distance').slice(0, limit)
}

export function toPickupStoreRows(stores: PickupStores, market: string, language: string): PickupStoreRow[] {
  return nearestLocations(stores, MAX_ROWS, market, language).map(
    ({ store, locationId, displayAddress, distance }) => ({
      title: toPascalCase(store.name),
      subtitle: displayAddress,
      distance,
      storeNo: store.storeNo,
      locationId,
    }),
  )
}

/**
 * The same answer in full, for a host that draws its own rows.
 * @public
 */
export function transformPickupSearchResponse(
  t: TFunction,
  stores: PickupStores | undefined,
  limit: number,
  market: string,
  language: string,
) {
  // Undefined stores give an empty list.
  return nearestLocations(stores ?? [], limit, market, language).map(
    ({ store, address, displayAddress, distance }) => ({
      storeName: getFormattedStoreName(t, store.name),
      address,
      storeNo: store.storeNo,
      storeType: store.storeType,
      distanceFromStore: distance,
      displayTitle: { displayName: store.name, displayAddress },
    }),
  )
}

export function formatStoreDistance(label: string, metres: number, unit: string): string {
  // Metres become kilometres with one decimal: 1540 gives '1.5' and 40 gives '0.0'.
  return `${label} ${(metres / 1000).toFixed(1)} ${unit}`
}
