import pickBy from 'lodash/pickBy'
import { type Address, type AddressAttribute, type AddressProviderDetails, AddressTypes } from './address'
import type { AddressAttributeName } from './addressAttributeNames'
import { joinPresent } from './addressText'
import {
  getDisplayAddressByAttributes,
  joinDisplayAddress,
  splitDisplayAddress,
  toAttributeValues,
} from './displayAddress'
import {
  joinBlockAndHouse,
  joinChikuAndChome,
  splitBlockAndHouse,
  splitChikuAndChome,
} from './japaneseStreet'
import type { CustomerAddress, StoredCustomerAddress } from './storedCustomerAddress'

type CustomerAddressRequest = Partial<Record<keyof CustomerAddress, string>>
type AttributeValues = Partial<Record<AddressAttributeName, string | null>>

/** These markets have no states, yet the backend wants one: it gets the market code. */
export const STATELESS_MARKETS = ['BE', 'DE', 'FR', 'LU', 'NL', 'NZ', 'SG']

/** The host's address fields of an address; a field without a value is absent. */
export function mapAddressToCustomerAddressRequest({
  attributes,
  countryCode,
}: Address): CustomerAddressRequest {
  const values = toAttributeValues(attributes)
  const inJapan = countryCode === 'JP'
  const inTaiwan = countryCode === 'TW'
  const number = values.streetNumber || values.houseNumber || values.number
  const area = joinPresent('', values.shikuchoson, values.ku, values.district, values.township)
  const region = inTaiwan ? joinPresent('', values.city, values.county) : values.todofuken

  return pickBy({
    buildingName: values.buildingName,
    blockNo: inJapan ? undefined : values.blockNumber,
    floorNo: values.floorNumber,
    unitNo: values.unitNumber || values.apartmentNumber || values.addition || values.suit,
    streetNo: inJapan ? joinBlockAndHouse(values.blockNumber, number) : number,
    streetName: joinChikuAndChome(values.chiku, values.chome) || values.address || values.streetName,
    suburb:
      area ||
      values.locality ||
      values.cityState ||
      joinPresent(', ', values.suburb, inTaiwan ? undefined : values.city),
    state: region || values.state || (STATELESS_MARKETS.includes(countryCode) ? countryCode : undefined),
    postCode: values.postcode,
  })
}

/** The attributes that carry the unit, number, street, suburb and state, which each market names its own way. */
function marketAttributeValues(address: CustomerAddress, market: string): AttributeValues {
  const { unitNo, streetNo, streetName, suburb } = address
  const state = address.state === market ? undefined : address.state
  switch (market) {
    case 'BE':
    case 'NL':
      return { houseNumber: streetNo, addition: unitNo, streetName, locality: suburb, state }
    case 'DE':
    case 'FR':
    case 'LU':
      return { apartmentNumber: unitNo, houseNumber: streetNo, streetName, locality: suburb, state }
    case 'SG':
      return { unitNumber: unitNo, houseNumber: streetNo, streetName, cityState: suburb, state }
    case 'JP':
      return {
        apartmentNumber: unitNo,
        ...splitBlockAndHouse(streetNo ?? ''),
        ...splitChikuAndChome(streetName ?? ''),
        shikuchoson: suburb,
        todofuken: state,
      }
    case 'TW':
      return {
        suit: unitNo,
        number: streetNo,
        address: streetName,
        [/(鎮|鄉|Township)$/.test(suburb ?? '') ? 'township' : 'district']: suburb,
        [/(縣|County)$/.test(state ?? '') ? 'county' : 'city']: state,
      }
    default:
      return { unitNumber: unitNo, streetNumber: streetNo, streetName, suburb, state }
  }
}

function toAttributes(address: CustomerAddress, market: string): AddressAttribute[] {
  const values: AttributeValues = {
    buildingName: address.buildingName,
    blockNumber: address.blockNo,
    floorNumber: address.floorNo,
    ...marketAttributeValues(address, market),
    postcode: address.postCode,
  }
  return Object.entries(values).flatMap(([name, value]) => (value ? [{ name, value }] : []))
}

export function mapStoredCustomerAddressToAddress(
  stored: StoredCustomerAddress,
  market: string,
  language: string,
): Address & { addressProviderDetails: AddressProviderDetails } {
  const attributes = toAttributes(stored.customerAddress ?? {}, market)
  const locale = stored.locale || language
  return {
    id: stored.persistId,
    type: stored.saved ? AddressTypes.Saved : AddressTypes.Recent,
    fromAccount: stored.saved || stored.fromAccount,
    countryCode: market,
    locale,
    geoLocation: stored.geo && { latitude: stored.geo.latitude, longitude: stored.geo.longitude },
    attributes,
    displayAddress: stored.displayAddress
      ? splitDisplayAddress(stored.displayAddress)
      : getDisplayAddressByAttributes(attributes, market, locale),
    addressProviderDetails: {
      provider: stored.provider?.name,
      providerAddressId: stored.provider?.externalIdentifier ?? '',
    },
    lastUsed: stored.lastUsed,
    additionalProperties: {
      storeNo: stored.storeNo?.toString(),
      deliveryInstructions: stored.deliveryInstructions,
    },
  }
}

/** The caller adds `saved` and `hidden`. */
export function mapAddressToStoredCustomerAddress(address: Address): StoredCustomerAddress {
  const customerAddress = mapAddressToCustomerAddressRequest(address)
  const { provider, providerAddressId } = address.addressProviderDetails ?? {}
  const { storeNo = '', deliveryInstructions } = address.additionalProperties ?? {}
  return {
    customerAddress,
    addressComponents: Object.entries(customerAddress).map(([type, value]) => ({ type, value })),
    displayAddress: joinDisplayAddress(address.displayAddress),
    storeNo: address.deliveryStoreNo ?? (Number.parseInt(storeNo, 10) || undefined),
    geo: address.geoLocation,
    locale: address.locale,
    lastUsed: address.lastUsed ?? Date.now(),
    deliveryInstructions,
    persistId: address.id,
    fromAccount: address.type === AddressTypes.Saved || address.fromAccount,
    provider: provider ? { name: provider, externalIdentifier: providerAddressId } : undefined,
  }
}
