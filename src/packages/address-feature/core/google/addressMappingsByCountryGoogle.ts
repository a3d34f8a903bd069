/*
 * Describes for each market how Google's component types become address attributes. A row names
 * one attribute and the types that can fill it, sometimes with a pattern the value must match or a
 * function that rewrites it. The rows are plain data: the conversion in geocoderResult passes them
 * on, and also searches them to name what a partial result stands for. That search takes the first
 * row that fits, so the order of rows matters.
 */
import type { ByMarket } from '#/platform/settings/marketCodes'
import type { AddressAttributeName } from '../addressAttributeNames'
import { convertToASCIICharacter } from '../addressText'
import type { AddressMapping } from '../providerComponents'

const from = (attribute: AddressAttributeName, ...types: string[]): AddressMapping => ({
  attribute,
  addressProviderTypes: types.map((type) => ({ type })),
})

/**
 * For types that carry more than one kind of value: a Japanese premise may be "朝日ビル" or "１２", and
 * only the text tells which attribute it fills.
 */
const matching = (attribute: AddressAttributeName, ruleData: RegExp, ...types: string[]): AddressMapping => ({
  attribute,
  addressProviderTypes: types.map((type) => ({ type, rule: 'regexMatch', ruleData })),
})

/**
 * The converter returns undefined only for a missing text, so the fallback merely satisfies the
 * type here.
 */
const narrow = (value: string) => convertToASCIICharacter(value) ?? value

/** "２丁目" and "2-chōme" are both held as "2-". */
const chomeNumber = (value: string) => narrow(value).replace(/^(\d+).*/, '$1-')

const STREET = from('streetName', 'route')
const POSTCODE = from('postcode', 'postal_code')
const STATE = from('state', 'administrative_area_level_1')
const OCEANIA = [from('unitNumber', 'subpremise'), from('streetNumber', 'street_number'), STREET]
const EUROPE = [from('houseNumber', 'street_number'), STREET, from('locality', 'locality')]
/**
 * The level alone does not tell a district from a township, so both rows search the same types and
 * go by the ending of the name.
 */
const TAIWAN_AREAS = ['administrative_area_level_3', 'administrative_area_level_2', 'locality']
const TAIWAN_REGIONS = ['administrative_area_level_1', 'administrative_area_level_2', 'locality']

/**
 * The two patterns for the Japanese premise are exact opposites for any text that is not empty:
 * "12-3" is a house number, "12ビル" a building, and no value is both. Change them together.
 */
export const addressMappingsByCountryGoogle: ByMarket<readonly AddressMapping[]> = {
  AU: [...OCEANIA, from('suburb', 'locality'), STATE, POSTCODE],
  NZ: [...OCEANIA, from('suburb', 'sublocality', 'locality'), POSTCODE],
  BE: [...EUROPE, from('addition', 'subpremise'), POSTCODE],
  NL: [...EUROPE, from('addition', 'subpremise'), { ...POSTCODE, format: (value) => value.replace(' ', '') }],
  FR: [...EUROPE, from('apartmentNumber', 'subpremise'), POSTCODE],
  DE: [...EUROPE, POSTCODE],
  LU: [...EUROPE, POSTCODE],
  JP: [
    matching('buildingName', /[^0-9０-９−-]/, 'premise'),
    { ...matching('houseNumber', /^[0-9０-９−-]+$/, 'premise'), format: narrow },
    { ...from('blockNumber', 'sublocality_level_4'), format: narrow },
    { ...from('chome', 'sublocality_level_3'), format: chomeNumber },
    from('chiku', 'sublocality_level_2'),
    from('ku', 'sublocality_level_1'),
    from('shikuchoson', 'locality'),
    from('todofuken', 'administrative_area_level_1'),
    POSTCODE,
  ],
  SG: [
    from('buildingName', 'premise'),
    from('houseNumber', 'street_number'),
    STREET,
    from('cityState', 'locality'),
    POSTCODE,
  ],
  MY: [
    from('buildingName', 'premise'),
    from('streetNumber', 'street_number'),
    STREET,
    from('suburb', 'sublocality_level_1', 'sublocality'),
    from('city', 'locality'),
    STATE,
    POSTCODE,
  ],
  TW: [
    from('number', 'street_number'),
    from('address', 'route'),
    matching('district', /(區|District)$/, ...TAIWAN_AREAS),
    matching('township', /(鎮|鄉|Township)$/, ...TAIWAN_AREAS),
    matching('city', /(市|City)$/, ...TAIWAN_REGIONS),
    matching('county', /(縣|County)$/, ...TAIWAN_REGIONS),
    POSTCODE,
  ],
}
