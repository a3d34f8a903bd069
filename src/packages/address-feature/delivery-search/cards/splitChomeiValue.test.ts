/*
 * Checks how one typed text splits into chome, block and house. Full-width characters give the
 * same parts as ASCII ones, and four parts give no fields.
 */
import { splitChomeiValue } from './splitChomeiValue'

test.each([
  ['1-2-3', ['1-', '2', '3']],
  ['１－２－３', ['1-', '2', '3']],
  ['甲-2-3', ['甲', '2', '3']],
  ['12-5', ['', '12', '5']],
  ['甲12-5', ['甲', '12', '5']],
  ['7', ['', '', '7']],
  ['1-2-3-4', []],
  ['', []],
])('"%s" gives the chome, block and house %j', (value, parts) => {
  const fields = splitChomeiValue({ attributeName: 'streetInformation', value, isValid: true })
  expect(fields.map((field) => field.value)).toEqual(parts)
})
