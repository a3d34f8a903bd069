/*
 * Decides whether converted address components satisfy a market and, if not, words the reason.
 * Missing attributes are named in a readable, translated sentence, in the order of the market's
 * rows. A missing market, address or mapping gives a fixed code instead, checked in that order
 * before any row is read.
 */
import type { TFunction } from 'i18next'
import { ERROR_NO_CLOSEST_GEO_CODED_LOCATION } from '#/packages/address-feature/core/searchErrorTexts'
import type { DeliveryAddressComponent } from '#/packages/address-feature/core/storedCustomerAddress'
import { addressMappingsByCountry, type DeliveryAttribute } from './addressMappingsByCountry'

export type ComponentValidation = { isValid: true } | { isValid: false; reason: string }

/** Keys of the "delivery-address" namespace. */
export const mapAddressAttributesToTranslation: Record<DeliveryAttribute, string> = {
  unitNo: 'Unit Number',
  streetNo: 'Street Number',
  floorNo: 'Floor number',
  buildingName: 'NewBuildingNameFieldPlaceholder',
  streetName: 'Street',
  suburb: 'Suburb',
  state: 'State',
  postCode: 'Post Code',
}

function convertToReadableSentence(texts: readonly string[], t: TFunction): string {
  // Three names give "A, B and C". A single name leaves the leading part empty and is returned as
  // it is; an empty list gives an empty text.
  const leading = texts.slice(0, -1).join(', ')
  const last = texts.at(-1) ?? ''
  // The default text carries its own spaces, so a translation of "And" has to bring them too.
  return leading ? `${leading}${t('And', ' and ')}${last}` : last
}

/** "Street Number, Suburb and Post Code" */
export function nameAttributes(attributes: readonly DeliveryAttribute[], t: TFunction): string {
  const names = attributes.map((attribute) => t(mapAddressAttributesToTranslation[attribute]))
  return convertToReadableSentence(names, t)
}

/** Whether an address has all that its market requires. If not, the reason names what is missing. */
export function validateGoogleAddressComponent(
  t: TFunction,
  components: readonly DeliveryAddressComponent[] | undefined,
  market: string | undefined,
): ComponentValidation {
  if (!market) return { isValid: false, reason: 'CountryCode' }
  if (!components) return { isValid: false, reason: ERROR_NO_CLOSEST_GEO_CODED_LOCATION }
  const rows = addressMappingsByCountry[market]
  if (!rows?.length) return { isValid: false, reason: 'AddressMapping' }

  // A component with an empty value counts as missing, so an empty list fails on every required
  // attribute. The type is a string, so includes accepts any type that contains the attribute's
  // name.
  const missing = rows
    .flatMap((row) => (row.required ? row.attribute : []))
    .filter((attribute) => !components.some(({ type, value }) => value && type.includes(attribute)))
  return missing.length === 0 ? { isValid: true } : { isValid: false, reason: nameAttributes(missing, t) }
}
