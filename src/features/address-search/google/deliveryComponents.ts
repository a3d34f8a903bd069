/*
 * Converts Google's address components into the delivery components of a market, driven by that
 * market's table of rows. Each row yields one component, in table order, by picking short names,
 * joining them and applying its replacement and default. Overrides for suburb, state and nickname
 * follow, and they must come last because they replace what the rows produced. A market without
 * rows, or an address without components, gives an empty list.
 */
import { getGeocoderAddressComponentFromGeocoderAddressComponents } from '#/ordering/addresses/addressComponents'
import { standInForState } from '#/packages/address-feature/core/addressConverters'
import { joinPresent } from '#/packages/address-feature/core/addressText'
import type { GeocoderAddressComponent } from '#/packages/address-feature/core/google/geocoderResult'
import type { DeliveryAddressComponent } from '#/packages/address-feature/core/storedCustomerAddress'
import { addressMappingsByCountry, type AddressMapping, type GoogleType } from './addressMappingsByCountry'

type GoogleComponents = readonly GeocoderAddressComponent[]

/** Numbers of any script, in groups joined by a hyphen or a minus sign: "12", "３−１２". */
const NUMERIC = /^\p{N}+(?:[-\u2212]\p{N}+)*$/u

/**
 * A rule separates components that share a type. "１２−５" is numeric, while "Sakura Heights" and
 * "1丁目" are strings, since one character that is neither a number nor a joining sign is enough to
 * fail the pattern.
 */
const RULES = {
  isNumeric: (name: string) => NUMERIC.test(name),
  isString: (name: string) => !NUMERIC.test(name),
}

/**
 * The first component that has the type and passes the rule wins; later ones are ignored.
 */
const shortNameOf = (components: GoogleComponents, { type, rule }: GoogleType) =>
  components.find(({ types, short_name }) => types.includes(type) && (!rule || RULES[rule](short_name)))
    ?.short_name

/**
 * Looks at types alone, so a required component counts as provided even when its name fails the
 * row's rule.
 */
function allRequiredGoogleAddressComponentsProvided(components: GoogleComponents, row: AddressMapping) {
  return row.googleTypes.every(
    ({ type, required }) => !required || components.some(({ types }) => types.includes(type)),
  )
}

function mapGeocoderAddressComponentToVantarosAddressComponent(
  components: GoogleComponents,
  row: AddressMapping,
): DeliveryAddressComponent {
  const { attribute: type, googleTypes, separator = ' ', replaceStringRule: rule, defaultValue = '' } = row
  // A missing required type empties the whole value and skips the default, so no half address such
  // as a lone "Bangsar" is given as the suburb.
  if (!allRequiredGoogleAddressComponentsProvided(components, row)) return { type, value: '' }

  const joined = joinPresent(separator, ...googleTypes.map((wanted) => shortNameOf(components, wanted)))
  // A plain string or a non-global pattern replaces the first match alone, as in the Dutch "1012
  // AB C", which becomes "1012AB C".
  const value = rule ? joined.replace(rule.searchValue, rule.replaceValue) : joined
  return { type, value: value || defaultValue }
}

/** Replaces the first component of the type, or appends one. Changes the list. */
export function replaceElementInAddressComponent(
  list: DeliveryAddressComponent[],
  type: string,
  value: string,
): DeliveryAddressComponent[] {
  const index = list.findIndex((component) => component.type === type)
  // Writing at the index list.length appends, so a type that is not there yet lands at the end.
  list[index < 0 ? list.length : index] = { type, value }
  return list
}

function overrideDeliveryAddressComponent(
  components: GoogleComponents,
  converted: DeliveryAddressComponent[],
  market: string,
): DeliveryAddressComponent[] {
  // In New Zealand Google's "locality" is the whole city.
  const suburb = getGeocoderAddressComponentFromGeocoderAddressComponents(components, 'sublocality')
  if (market === 'NZ' && suburb?.short_name)
    replaceElementInAddressComponent(converted, 'suburb', suburb.short_name)
  const state = standInForState(market)
  if (state) replaceElementInAddressComponent(converted, 'state', state)
  return replaceElementInAddressComponent(converted, 'nickname', '')
}

export function convertGoogleAddressComponentToDeliveryAddressComponent(
  components: GoogleComponents,
  market: string,
): DeliveryAddressComponent[] {
  const rows = addressMappingsByCountry[market]
  if (components.length === 0 || !rows?.length) return []

  // The map builds a new list, so the overrides that change it in place leave the shared table of
  // rows alone.
  const converted = rows.map((row) => mapGeocoderAddressComponentToVantarosAddressComponent(components, row))
  return overrideDeliveryAddressComponent(components, converted, market)
}
