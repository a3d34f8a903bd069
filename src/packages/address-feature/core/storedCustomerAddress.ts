import type { AddressSearchQuery } from '#/graphql/generated/types'
import type { GeoLocation } from './address'

/** The address fields as the host keeps them. Those copied from the backend may be null. */
export type CustomerAddress = {
  buildingName?: string | null
  blockNo?: string | null
  floorNo?: string | null
  unitNo?: string | null
  streetNo?: string | null
  streetName?: string | null
  suburb?: string | null
  state?: string | null
  postCode?: string | null
}

/** The backend's form of the same fields, which calls the street `street`. */
export type RawAddress = Partial<NonNullable<AddressSearchQuery['deliverySearch'][number]['rawAddress']>>

/** `type` is a field of `CustomerAddress`, or one of a market's extra fields such as "entryCode". */
export type DeliveryAddressComponent = { type: string; value: string }

/** A delivery address as the host keeps it for the customer and on the order. */
export type StoredCustomerAddress = {
  customerAddress?: CustomerAddress
  displayAddress?: string
  storeNo?: number
  geo?: GeoLocation
  locale?: string
  lastUsed?: number
  /** The address comes from the customer's account, rather than from an earlier order on this device. */
  saved?: boolean
  /** Names the customer, and the address of their account that this is or is a copy of. It goes when their session ends. */
  fromAccount?: string
  /** An account address has superseded it. */
  hidden?: boolean
  rawAddress?: RawAddress
  addressComponents?: DeliveryAddressComponent[]
  additionalInformation?: string
  deliveryInstructions?: string
  bewareOfAnimal?: boolean
  nickname?: string
  persistId?: string
  provider?: { name?: string; externalIdentifier?: string }
}
