/*
 * Brings a pickup store's address into the package's `Address` shape, and separately writes
 * address attributes out as one line. The line follows a table that gives the order and separators
 * by market and language, with a default for markets not in it.
 */
import type { Address, AddressAttribute, GeoLocation } from '../core/address'
import type { AddressAttributeName } from '../core/addressAttributeNames'
import { type DisplayFormatEntry, mapAddressAttributesToDisplayAddress } from '../core/displayAddress'

type PickupAddress = {
  geoLocation: GeoLocation | null
  countryCode: string
  attributes: readonly { key: string; value?: string | null }[]
}

export function transFormPickupAddressToAddress({
  geoLocation,
  countryCode,
  attributes,
}: PickupAddress): Address {
  // The title is left empty, and attributes without a value are dropped. `postCode` is renamed
  // because the format tables look for `postcode`.
  return {
    displayAddress: { title: '' },
    geoLocation: geoLocation
      ? { latitude: geoLocation.latitude, longitude: geoLocation.longitude }
      : undefined,
    countryCode: countryCode.toUpperCase(),
    attributes: attributes.flatMap(({ key, value }) =>
      value ? [{ name: key === 'postCode' ? 'postcode' : key, value }] : [],
    ),
  }
}

/** The attributes in the order written, each with the text that follows it. */
const format = (language: string, ...parts: [AddressAttributeName, string?][]): DisplayFormatEntry[] =>
  parts.map(([attribute, separator = '']) => ({ language, attribute, separator }))

// prettier-ignore
const WITH_STATE = format('en', ['streetNumber', ' '], ['streetName', ', '], ['suburb', ', '], ['state', ' '], ['postcode'])
/**
 * Has no suburb and no comma, unlike the default below.
 */
const STREET_AND_POSTCODE = format('en', ['streetNumber', ' '], ['streetName', ' '], ['postcode'])
/**
 * The values `1`, `High Street`, `Newtown` and `1010` come out as `1 High Street, Newtown 1010`.
 */
const DEFAULT_FORMAT = format(
  'en',
  ['streetNumber', ' '],
  ['streetName', ', '],
  ['suburb', ' '],
  ['postcode'],
)

/**
 * Formats for two languages share one list, each entry marked with its own. In Taiwan the Chinese
 * line runs from postcode down to street number without separators, and the English one runs the
 * other way with spaces.
 */
const displayAddressFormatByCountry: Partial<Record<string, DisplayFormatEntry[]>> = {
  AU: WITH_STATE,
  MY: WITH_STATE,
  SG: STREET_AND_POSTCODE,
  JP: [...STREET_AND_POSTCODE, ...format('ja', ['postcode', ' '], ['streetNumber', ' '], ['streetName'])],
  TW: [
    ...format('zh', ['postcode'], ['state'], ['suburb'], ['streetName'], ['streetNumber']),
    ...format(
      'en',
      ['streetNumber', ' '],
      ['streetName', ' '],
      ['suburb', ' '],
      ['state', ' '],
      ['postcode'],
    ),
  ],
}

/** A store's address as one line. */
export function transformAttributesToDisplayAddress(
  attributes: readonly AddressAttribute[],
  market: string,
  language: string,
): string {
  const entries = displayAddressFormatByCountry[market] ?? DEFAULT_FORMAT
  return mapAddressAttributesToDisplayAddress(attributes, entries, language)
}
