/*
 * Compares one known component with a candidate that also holds a suburb. The reference lacks that
 * type, so the suburb may not turn up among the mismatches in these rows.
 */
import { validateAddressComponents } from './corrections'

test.each([
  ['NL', 'postCode', '1012', '1012AB', []],
  ['NL', 'postCode', '1012AB', '1013AB', ['postCode']],
  ['BE', 'postCode', '1012 AB', '1012AB', ['postCode']],
  ['NL', 'streetNo', '12', '12A', ['streetNo']],
])('in %s, the %s %s against %s mismatches in %j', (market, type, known, found, mismatches) => {
  const candidate = [
    { type, value: found },
    { type: 'suburb', value: 'Unknown to the reference' },
  ]
  expect(validateAddressComponents([{ type, value: known }], candidate, market)).toEqual(mismatches)
})
