import type { AddressSearchQuery } from '#/graphql/generated/types'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import type {
  DeliveryAddressComponent,
  RawAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import type { StoreRecord } from '#/packages/address-feature/core/storeRecord'

/** One match of the backend's address search. Only some of its queries ask for the position. */
export type DeliverySearchResult = Omit<AddressSearchQuery['deliverySearch'][number], 'rawAddress'> & {
  rawAddress: RawAddress | null
  geolocation?: GeoLocation | null
}

export type StructuredAddress = { title: string; subtitle: string }

/** An address found through the map services. It gains `storeNo` once the backend has named its store. */
export type DeliveryAddressRequest = {
  displayAddress?: string
  structuredAddress?: StructuredAddress
  geo?: GeoLocation
  addressComponents?: DeliveryAddressComponent[]
  locale?: string
  storeNo?: number
}

export type AddressLineIcon =
  | 'favourite'
  | 'geoIcon'
  | 'mapArrow'
  | 'mobileTovIcon'
  | 'newAddressIcon'
  | 'pinIcon'
  | 'recentIcon'
  | 'searchResultIcon'
  | 'storeDetailsPickUp'

/** One row of an address or store list. `Data` is the record behind it, handed back on a press. */
export type AddressLine<Data = unknown> = Partial<Pick<StoreRecord, 'timeZone' | 'loyalty' | 'priceInfo'>> & {
  /** Often the store number, so several rows of one list may share it. */
  uid: number
  icon?: AddressLineIcon
  name?: string
  address?: string
  /** A distance in kilometres, or a chevron. */
  suffix?: number | 'caret'
  /** A suggestion of the map service has only the `id` of its place. */
  geo?: Partial<GeoLocation> & { id?: string }
  saved?: boolean
  structuredAddress?: StructuredAddress
  locale?: string
  additionalData?: Data
}
