/*
 * Checks the choice between two provider types for one attribute: a `town` that matches `CITY`
 * supplies the city, and `region` may do so only when no such town is present. "Lake Township"
 * fails the pattern, so "North" is used; with no region either, the attribute is left out.
 */
import { type AddressMapping, transformProviderComponentsToAddress } from './providerComponents'

const CITY = /City/
const city: AddressMapping = {
  attribute: 'city',
  addressProviderTypes: [
    { type: 'region', ruleDependency: [{ type: 'town', rule: 'MustNotExist', ruleData: CITY }] },
    { type: 'town', rule: 'regexMatch', ruleData: CITY },
  ],
}

test.each<[Record<string, string>, string[]]>([
  [{ town: 'Lake City', region: 'North' }, ['Lake City']],
  [{ town: 'Lake Township', region: 'North' }, ['North']],
  [{ town: 'Lake Township' }, []],
])('the fields %j supply the city %j', (fields, values) => {
  const components = Object.entries(fields).map(([type, name]) => ({ name, types: [type] }))
  const address = transformProviderComponentsToAddress(
    components,
    'TW',
    'en',
    undefined,
    'azure',
    'completeAddress',
    'id',
    { TW: [city] },
  )
  expect(address.attributes.map(({ value }) => value)).toEqual(values)
})
