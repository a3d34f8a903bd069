/*
 * Says, for Australia and Taiwan, which Azure address fields can supply each attribute. In Taiwan
 * one field can hold different kinds of place, so the ending or a word in its value decides: a
 * `municipalitySubdivision` ending in 區 is a district, one ending in 鎮 a township. Rules that
 * depend on other fields make fallbacks, as when an Australian suburb comes from `municipality`
 * only if there is no `municipalitySubdivision`.
 */
import type { AddressAttributeName } from '../core/addressAttributeNames'
import type { AddressMapping, AddressMappingsByCountry } from '../core/providerComponents'

type ProviderType = AddressMapping['addressProviderTypes'][number]

/**
 * A plain string is short for a field without rules: `from('postcode', 'postalCode')` lists the
 * single type `{ type: 'postalCode' }`.
 */
const from = (attribute: AddressAttributeName, ...types: (string | ProviderType)[]): AddressMapping => ({
  attribute,
  addressProviderTypes: types.map((type) => (typeof type === 'string' ? { type } : type)),
})

/** The field counts when its value matches, and none of the `preferred` fields does. */
const matching = (type: string, ruleData: RegExp, ...preferred: string[]): ProviderType => ({
  type,
  rule: 'regexMatch',
  ruleData,
  ruleDependency: preferred.map((other) => ({ type: other, rule: 'MustNotExist', ruleData })),
})

/**
 * May match anywhere in the value, unlike the district and township patterns, which are tied to
 * its end.
 */
const CITY = /市|City/

/** The other markets are not mapped: an address found there has no attributes. */
export const addressMappingsByCountryAzure: AddressMappingsByCountry = {
  AU: [
    from('streetNumber', 'streetNumber'),
    from('streetName', 'streetName'),
    from('suburb', 'municipalitySubdivision', {
      type: 'municipality',
      ruleDependency: [{ type: 'municipalitySubdivision', rule: 'MustNotExist' }],
    }),
    from('postcode', 'postalCode'),
    from('state', 'countrySubdivisionCode'),
  ],
  TW: [
    from('number', 'streetNumber'),
    from('address', 'streetName'),
    from('district', matching('municipalitySubdivision', /(區|District)$/)),
    from('township', matching('municipalitySubdivision', /(鎮|鄉|Township)$/)),
    from(
      'city',
      matching('municipality', CITY),
      matching('countrySubdivision', CITY, 'municipality'),
      matching('municipalitySubdivision', CITY, 'municipality', 'countrySubdivision'),
    ),
    from('county', matching('municipality', /鎮|鄉|縣|Township|County/)),
    from('postcode', 'postalCode'),
  ],
}
