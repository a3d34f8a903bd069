/*
 * Converts addresses between the host's stored form, which has fixed fields, and the package's
 * form, which has a list of named attributes. On the way in, the market selects a function that
 * names the fields whose meaning differs by market, and empty values are dropped. On the way back,
 * each field takes the first of its possible attributes that has a value, with special cases for
 * Japan and Taiwan. The market code that stands in for a missing state is removed on the way in
 * and restored on the way back, so both directions must change together.
 */
import pickBy from 'lodash/pickBy'
import type { ByMarket } from '#/platform/settings/marketCodes'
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
import { renameFields } from './renameFields'
import type { CustomerAddress, StoredCustomerAddress } from './storedCustomerAddress'

type CustomerAddressRequest = Partial<Record<keyof CustomerAddress, string>>
type AttributeValues = Partial<Record<AddressAttributeName, string | null>>

const HAS_STATES: ByMarket<boolean> = {
  AU: true,
  BE: false,
  DE: false,
  FR: false,
  JP: true,
  LU: false,
  MY: true,
  NL: false,
  NZ: false,
  SG: false,
  TW: true,
}

/** The backend wants a state even where there are none: it gets the market code. */
export const standInForState = (market: string) => (HAS_STATES[market] === false ? market : undefined)

/** The host's address fields of an address; a field without a value is absent. */
export function mapAddressToCustomerAddressRequest({
  attributes,
  countryCode,
}: Address): CustomerAddressRequest {
  const values = toAttributeValues(attributes)
  const inJapan = countryCode === 'JP'
  const inTaiwan = countryCode === 'TW'
  // `||` rather than `??`, so an empty string also gives way to the next name: `''` and then
  // `'12'` yields `'12'`.
  const number = values.streetNumber || values.houseNumber || values.number
  const area = joinPresent('', values.shikuchoson, values.ku, values.district, values.township)
  // Taiwan's city fills the state field, which is why `suburb` below leaves it out there.
  // Elsewhere the city follows the suburb after a comma.
  const region = inTaiwan ? joinPresent('', values.city, values.county) : values.todofuken

  // Without a predicate `pickBy` keeps truthy values only, so empty strings go too. Japan's block
  // is already part of `streetNo`, so `blockNo` stays empty there, or it would be stored twice.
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
    state: region || values.state || standInForState(countryCode),
    postCode: values.postcode,
  } satisfies Record<keyof CustomerAddress, string | undefined>)
}

/** The fields that each market has its own attributes for. */
type MarketFields = Pick<CustomerAddress, 'unitNo' | 'streetNo' | 'streetName' | 'suburb' | 'state'>
type ToAttributeValues = (address: MarketFields) => AttributeValues

/** The attributes of the others; null for a field that has none. The postcode's is added last. */
const SHARED_ATTRIBUTES: Record<
  Exclude<keyof CustomerAddress, keyof MarketFields | 'postCode'>,
  AddressAttributeName | null
> = {
  buildingName: 'buildingName',
  blockNo: 'blockNumber',
  floorNo: 'floorNumber',
}

/**
 * Also serves Malaysia, and any market that `NAMED_BY_MARKET` does not list.
 */
const oceania: ToAttributeValues = ({ unitNo, streetNo, streetName, suburb, state }) => ({
  unitNumber: unitNo,
  streetNumber: streetNo,
  streetName,
  suburb,
  state,
})

/**
 * The unit is an addition to the house number: unit `3` at number `12` is written `12/3`.
 */
const lowlands: ToAttributeValues = ({ unitNo, streetNo, streetName, suburb, state }) => ({
  houseNumber: streetNo,
  addition: unitNo,
  streetName,
  locality: suburb,
  state,
})

/**
 * Differs from `lowlands` only in the name of the unit.
 */
const apartments: ToAttributeValues = ({ unitNo, streetNo, streetName, suburb, state }) => ({
  apartmentNumber: unitNo,
  houseNumber: streetNo,
  streetName,
  locality: suburb,
  state,
})

const singapore: ToAttributeValues = ({ unitNo, streetNo, streetName, suburb, state }) => ({
  unitNumber: unitNo,
  houseNumber: streetNo,
  streetName,
  cityState: suburb,
  state,
})

const japan: ToAttributeValues = ({ unitNo, streetNo, streetName, suburb, state }) => ({
  apartmentNumber: unitNo,
  ...splitBlockAndHouse(streetNo ?? ''),
  ...splitChikuAndChome(streetName ?? ''),
  shikuchoson: suburb,
  todofuken: state,
})

/**
 * The ending decides the name: `東湖鄉` becomes a township, while another ending or no suburb at all
 * gives `district`. The way back reads either name into the same field.
 */
const taiwan: ToAttributeValues = ({ unitNo, streetNo, streetName, suburb, state }) => ({
  suit: unitNo,
  number: streetNo,
  address: streetName,
  [/(鎮|鄉|Township)$/.test(suburb ?? '') ? 'township' : 'district']: suburb,
  [/(縣|County)$/.test(state ?? '') ? 'county' : 'city']: state,
})

const NAMED_BY_MARKET: ByMarket<ToAttributeValues> = {
  AU: oceania,
  BE: lowlands,
  DE: apartments,
  FR: apartments,
  JP: japan,
  LU: apartments,
  MY: oceania,
  NL: lowlands,
  NZ: oceania,
  SG: singapore,
  TW: taiwan,
}

function toAttributes(address: CustomerAddress, market: string): AddressAttribute[] {
  const toNamedValues = NAMED_BY_MARKET[market] ?? oceania
  const state = address.state === market ? undefined : address.state
  // The market's names are spread after the shared ones, so its value wins where both supply the
  // same name.
  const values: AttributeValues = {
    ...renameFields(address, SHARED_ATTRIBUTES),
    ...toNamedValues({ ...address, state }),
    postcode: address.postCode,
  }
  return Object.entries(values).flatMap(([name, value]) => (value ? [{ name, value }] : []))
}

/**
 * `language` counts only when the stored address has no locale. A stored display line is kept as
 * it was, and one is built from the attributes only when there is none. `hidden` is not carried
 * over, and `saved` survives only as the `type`.
 */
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
    fromAccount: stored.fromAccount,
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
  // A store number just looked up wins. Otherwise the text is parsed: `'7'` gives 7, while `''`
  // gives NaN and so undefined. Without a provider name the provider is left out, even if an id is
  // present.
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
    fromAccount: address.fromAccount,
    provider: provider ? { name: provider, externalIdentifier: providerAddressId } : undefined,
  }
}
