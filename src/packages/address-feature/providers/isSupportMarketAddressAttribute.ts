/*
 * Tells whether an attribute name is on the list of names for a market.
 */
import {
  AddressAttributeNamesAu,
  AddressAttributeNamesBe,
  AddressAttributeNamesDe,
  AddressAttributeNamesFr,
  AddressAttributeNamesJp,
  AddressAttributeNamesLu,
  AddressAttributeNamesMy,
  AddressAttributeNamesNl,
  AddressAttributeNamesNz,
  AddressAttributeNamesSg,
} from '../core/addressAttributeNames'

const NAMES_BY_MARKET: Partial<Record<string, readonly string[]>> = {
  BE: AddressAttributeNamesBe,
  DE: AddressAttributeNamesDe,
  FR: AddressAttributeNamesFr,
  JP: AddressAttributeNamesJp,
  LU: AddressAttributeNamesLu,
  MY: AddressAttributeNamesMy,
  NL: AddressAttributeNamesNl,
  NZ: AddressAttributeNamesNz,
  SG: AddressAttributeNamesSg,
}

/** @public */
export function isSupportMarketAddressAttribute(attributeName: string, market: string): boolean {
  // A market without a list uses the Australian names, so `state` passes for `TW` but `district`
  // does not. Market and name must match in case as well.
  const names: readonly string[] = NAMES_BY_MARKET[market] ?? AddressAttributeNamesAu
  return names.includes(attributeName)
}
