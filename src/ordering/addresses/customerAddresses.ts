import mapValues from 'lodash/mapValues'
import pickBy from 'lodash/pickBy'
import type { DeliveryAddressInput } from '#/graphql/generated/types'
import type { Address } from '#/packages/address-feature/core/address'
import { BACKEND_FIELD_NAMES } from '#/packages/address-feature/core/backendFieldNames'
import { renameFields } from '#/packages/address-feature/core/renameFields'
import type {
  CustomerAddress,
  RawAddress,
  StoredCustomerAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import type { DeliveryAddressRequest, DeliverySearchResult } from './addressRecords'
import { withBlockInUnit } from './malaysianFlat'

type Maybe<Value> = Value | null | undefined

/** An address of the backend under the app's names. */
export function fromBackendAddress(raw: RawAddress): CustomerAddress {
  return mapValues(BACKEND_FIELD_NAMES, (name) => (name ? raw[name] : undefined))
}

/** An address as the backend takes it: over a field that it does not know, it refuses the request. */
export function toBackendAddress(address: CustomerAddress): DeliveryAddressInput {
  return renameFields(withBlockInUnit(address), BACKEND_FIELD_NAMES)
}

/** The two fallbacks serve typed addresses, whose street is not under `street`. */
function mapAddressToCustomerAddress(
  raw: Maybe<RawAddress>,
  buildingName?: string | null,
  streetName?: string | null,
): CustomerAddress | null {
  if (!raw) return null
  return {
    ...fromBackendAddress(raw),
    buildingName: raw.buildingName || buildingName,
    streetName: raw.street || streetName,
  }
}

export function mapSearchAddressToCustomerAddress(
  result: Maybe<Pick<DeliverySearchResult, 'storeNo' | 'rawAddress'> & Partial<DeliverySearchResult>>,
  buildingName?: string | null,
  streetName?: string | null,
): StoredCustomerAddress | null {
  if (!result) return null
  return {
    customerAddress: mapAddressToCustomerAddress(result.rawAddress, buildingName, streetName) ?? undefined,
    storeNo: result.storeNo,
    geo: result.geolocation ?? undefined,
    displayAddress: result.media?.displayAddress,
    lastUsed: Date.now(),
    saved: false,
  }
}

export function mapSearchAddressToCustomerAddressRequest({
  rawAddress,
}: Pick<DeliverySearchResult, 'rawAddress'>): CustomerAddress {
  return fromBackendAddress(rawAddress ?? {})
}

/** The address as the estimate query takes it; null while it is incomplete. */
export function mapCustomerAddressToAddress(address: Maybe<CustomerAddress>): DeliveryAddressInput | null {
  if (!address?.streetName || !address.suburb || !address.state || !address.postCode) return null
  return pickBy(toBackendAddress(address))
}

/** A copy of the address as used just now, without what belongs to its place in the customer's list. @public */
export function mapDeliveryAddressToStoredCustomerAddress(
  address: Maybe<StoredCustomerAddress>,
): StoredCustomerAddress | null {
  if (!address) return null
  const { customerAddress, displayAddress, locale, geo, storeNo, provider } = address
  return {
    customerAddress: { ...customerAddress },
    displayAddress,
    locale,
    geo,
    storeNo,
    provider,
    lastUsed: Date.now(),
  }
}

/** The request in the form that the address package's reports take. */
export function convertDeliveryAddressRequestToIAddress(
  request: DeliveryAddressRequest,
  market: string,
): Address {
  return {
    geoLocation: request.geo,
    countryCode: market,
    locale: request.locale,
    attributes: request.addressComponents?.map(({ type, value }) => ({ name: type, value })) ?? [],
    displayAddress: { title: request.displayAddress ?? '' },
  }
}
