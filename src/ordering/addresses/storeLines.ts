import type { GeoLocation } from '#/packages/address-feature/core/address'
import { calculateDistanceInMetres } from '#/packages/address-feature/core/calculateDistanceInMetres'
import type { SavedStore, StoreRecord } from '#/packages/address-feature/core/storeRecord'
import type { AddressLine, AddressLineIcon } from './addressRecords'

type Degrees = number | null | undefined
type DevicePosition = { coords: GeoLocation } | null | undefined

/** Store addresses hold real line breaks as well as ones written out with a backslash. */
const LINE_BREAKS = /(?:[\r\n]|\\[rn])+/g

/** The great-circle distance in kilometres. */
function quickCalculateDistance(
  latitude1: Degrees,
  longitude1: Degrees,
  latitude2: Degrees,
  longitude2: Degrees,
): number | undefined {
  if (latitude1 == null || longitude1 == null || latitude2 == null || longitude2 == null) return undefined
  return calculateDistanceInMetres(latitude1, longitude1, latitude2, longitude2) / 1000
}

function priceInfoOf({ priceInfo }: Pick<StoreRecord, 'priceInfo'>): StoreRecord['priceInfo'] {
  const { taxRate, minOrderPricePickup, minOrderPriceDelivery } = priceInfo ?? {}
  return { taxRate, minOrderPricePickup, minOrderPriceDelivery }
}

function convertStoreToAddressLine(
  icon: AddressLineIcon,
  store: SavedStore,
  position?: DevicePosition,
): AddressLine<never> {
  const { latitude, longitude } = store.geo ?? {}
  return {
    icon,
    name: store.media?.name,
    address: store.media?.displayAddress?.replace(LINE_BREAKS, ' ') ?? '',
    uid: store.storeNo,
    suffix:
      quickCalculateDistance(latitude, longitude, position?.coords.latitude, position?.coords.longitude) ??
      'caret',
    geo: { longitude, latitude },
    timeZone: store.timeZone,
    loyalty: { isEnabled: store.loyalty?.isEnabled ?? false },
    priceInfo: priceInfoOf(store),
    saved: store.saved,
  }
}

/** The visible stores as lines; all of them unless the limit is above 0. */
export function limitStores(
  stores: readonly SavedStore[] | null | undefined,
  limit?: number,
  position?: DevicePosition,
  icon: AddressLineIcon = 'searchResultIcon',
): AddressLine<never>[] {
  return (stores ?? [])
    .filter((store) => !store.hidden)
    .slice(0, limit && limit > 0 ? limit : undefined)
    .map((store) => convertStoreToAddressLine(store.saved ? 'favourite' : icon, store, position))
}

const distanceOf = ({ suffix }: AddressLine) =>
  typeof suffix === 'number' ? suffix : Number.MAX_SAFE_INTEGER

/** Nearest first; lines without a distance come last. */
export function sortAddressByDistance(first: AddressLine, second: AddressLine): number {
  return distanceOf(first) - distanceOf(second)
}

export function convertAddressLineToStore(line: AddressLine): StoreRecord {
  return {
    storeNo: line.uid,
    media: { name: line.name ?? '', displayAddress: line.address ?? '' },
    timeZone: line.timeZone ?? '',
    geo: { longitude: line.geo?.longitude || NaN, latitude: line.geo?.latitude || NaN },
    loyalty: { isEnabled: line.loyalty?.isEnabled ?? false },
    priceInfo: priceInfoOf(line),
  }
}
