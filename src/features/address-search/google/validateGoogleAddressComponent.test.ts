/*
 * Validates one nearly empty address in market after market, so that each reason spells out what
 * that market requires, or names the missing country code or mapping.
 */
import { translatorWith } from '#test/translatorWith'
import { validateGoogleAddressComponent } from './validateGoogleAddressComponent'

const t = translatorWith()
const WITH_STATE = 'Street Number, Street, Suburb, Post Code and State'
const WITHOUT_STATE = 'Street Number, Street, Suburb and Post Code'

test.each([
  ['AU', WITH_STATE],
  ['NZ', WITH_STATE],
  ['JP', WITH_STATE],
  ['FR', WITHOUT_STATE],
  ['DE', WITHOUT_STATE],
  ['BE', WITHOUT_STATE],
  ['NL', 'Street, Suburb and Post Code'],
  ['MY', 'Suburb, Post Code and State'],
  ['SG', 'AddressMapping'],
  ['LU', 'AddressMapping'],
  [undefined, 'CountryCode'],
])('an empty address in %s is refused for %s', (market, reason) => {
  // The suburb is present but blank, and must be named as missing all the same.
  const components = [{ type: 'suburb', value: '' }]
  expect(validateGoogleAddressComponent(t, components, market)).toEqual({ isValid: false, reason })
})
