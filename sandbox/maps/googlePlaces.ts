/*
 * Shapes places into geocoder results and predictions as Google's map services give them. Address
 * components are built as a name followed by its types, and those left without a name are dropped
 * only when the result is put together. Both outputs take their id and types from the same
 * sources, so a prediction's id matches the geocoder result for the same place.
 */
import { countryOf, describePlace, postCodeOf } from './describePlace'
import { type Place, placeId, type PlaceKind } from './places'
import { splitChome } from './readQuery'

type Component = [name: string | undefined, ...types: string[]]

const TYPES: Record<PlaceKind, string[]> = {
  house: ['street_address'],
  street: ['route'],
  postcode: ['postal_code'],
  town: ['locality', 'political'],
}

const KINDS_BY_TYPE: Partial<Record<string, PlaceKind[]>> = {
  street_address: ['house'],
  premise: ['house'],
  subpremise: ['house'],
  route: ['street'],
  address: ['house', 'street'],
  postal_code: ['postcode'],
  locality: ['town'],
  sublocality: ['town'],
  '(cities)': ['town'],
  '(regions)': ['town', 'postcode'],
}

/**
 * Unknown types add nothing, so "premise|geocode" gives only the house kind. When no type is known
 * the list is empty, which searchPlaces takes to mean every kind.
 */
export const kindsOfTypes = (types: string) => types.split('|').flatMap((type) => KINDS_BY_TYPE[type] ?? [])

const sublocality = (name: string | undefined, level: number): Component => [
  name,
  'political',
  'sublocality',
  `sublocality_level_${level}`,
]

function streetComponents({ kind, street, number, unit }: Place): Component[] {
  const isOnStreet = kind === 'house' || kind === 'street'
  if (street.market !== 'JP') {
    return isOnStreet
      ? [
          [unit, 'subpremise'],
          [number, 'street_number'],
          [street.street, 'route'],
        ]
      : []
  }
  const { district, chome } = splitChome(street)
  // Japanese numbers run from block to house: "1-2" reversed gives house 2 in block 1, and a lone
  // "5" is a house without a block.
  const [house, block] = number?.split('-').reverse() ?? []
  return [
    [house, 'premise'],
    sublocality(block, 4),
    sublocality(isOnStreet ? `${chome}丁目` : undefined, 3),
    sublocality(kind === 'town' ? undefined : district, 2),
  ]
}

function areaComponents({ street: { market, suburb, state } }: Place): Component[] {
  const region: Component = [state, 'administrative_area_level_1', 'political']
  // In New Zealand the state appears twice, as the locality and as the region, because the suburb
  // is only a sublocality there.
  if (market === 'NZ') return [sublocality(suburb, 1), [state, 'locality', 'political'], region]
  return [[suburb, market === 'TW' ? 'administrative_area_level_2' : 'locality', 'political'], region]
}

function postcodeComponent(place: Place): Component {
  const { market, postCode } = place.street
  // Undefined for a long street without a house. The component then stays nameless and is dropped,
  // except in the Netherlands, where "1234AB" is cut to "1234".
  const whole = postCodeOf(place)
  // Of several Dutch postcodes, Google names the digits that they share.
  if (!whole && market === 'NL') return [postCode.slice(0, 4), 'postal_code', 'postal_code_prefix']
  // Dutch postcodes are published with a space before their letters.
  return [whole?.replace(/(?<=\d)(?=[A-Z])/, ' '), 'postal_code']
}

export function toGeocoderResult(place: Place) {
  const { kind, street, geo } = place
  const components: Component[] = [
    ...streetComponents(place),
    ...areaComponents(place),
    [street.market, 'country', 'political'],
    postcodeComponent(place),
  ]
  // Only the country's long name differs from its short one: "NZ" is spelt out, while other
  // components repeat their name.
  return {
    address_components: components.flatMap(([name, ...types]) =>
      name ? [{ long_name: types[0] === 'country' ? countryOf(place) : name, short_name: name, types }] : [],
    ),
    formatted_address: describePlace(place).join(', '),
    geometry: {
      location: { lat: geo.latitude, lng: geo.longitude },
      location_type: kind === 'house' ? 'ROOFTOP' : 'APPROXIMATE',
    },
    place_id: placeId(place),
    types: TYPES[kind],
  }
}

export function toPrediction(place: Place) {
  const [main_text, secondary_text] = describePlace(place)
  return {
    description: `${main_text}, ${secondary_text}`,
    place_id: placeId(place),
    structured_formatting: { main_text, secondary_text },
    types: [...TYPES[place.kind], 'geocode'],
  }
}
