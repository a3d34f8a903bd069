/*
 * Checks that the id of a list line leads back to its own address, even where two lines show the
 * same title.
 */
import { wattleStreet } from '#test/packageAddresses'
import { buildAddressListGroup, findAddressByDisplayKey, STORED_ADDRESS_LINE } from './addressListGroups'

test('of two flats that read the same, the pressed one is found', () => {
  const displayAddress = { title: '12 Wattle Street' }
  // The flats differ in unitNumber alone.
  const flats = ['1', '2'].map((unitNumber) => wattleStreet({ displayAddress }, { unitNumber }))
  const group = buildAddressListGroup('Saved', flats, STORED_ADDRESS_LINE)
  expect(group?.items.map(({ id }) => findAddressByDisplayKey(flats, id))).toEqual(flats)
})
