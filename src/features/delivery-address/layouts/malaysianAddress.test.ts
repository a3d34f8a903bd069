/*
 * Checks how a picked street type and a typed street are joined, above all when the typed text
 * begins with a street word itself.
 */
import { toMalaysianAddress } from './malaysianAddress'

test.each([
  ['jln', 'Pelita', 'jln Pelita'],
  ['jln', 'Jalan Pelita', 'jln Pelita'],
  ['jln', 'JLN. Pelita', 'jln Pelita'],
  ['jln', 'Lorong Pelita 3', 'lrg Pelita 3'],
  ['jln', 'Kampung Pandan', 'jln Kampung Pandan'],
  ['jln', 'Medan Tuanku', 'jln Medan Tuanku'],
  ['', 'Jalan Pelita', 'jln Pelita'],
  ['', 'Pelita', 'Pelita'],
  ['', 'Kampung Pandan', 'kg Pandan'],
  ['lrg', 'Lorong Pelita', 'lrg Pelita'],
  ['lrg', 'Medan Pelita', 'lrg Medan Pelita'],
])('with the street type "%s", "%s" is searched as "%s"', (streetType, typed, streetName) => {
  // The other fields are left out; toMatchObject compares the street name alone.
  const fields = { streetName: { value: typed, isValid: true } }
  expect(toMalaysianAddress(fields, streetType)).toMatchObject({ streetName })
})
