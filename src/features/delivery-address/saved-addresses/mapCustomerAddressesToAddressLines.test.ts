/*
 * Checks the order and labels of the address rows together with the header positions computed from
 * them, since those positions are indexes into the finished list, add row included.
 */
import { createInstance } from 'i18next'
import { headerPositions } from './headerPositions'
import { mapCustomerAddressesToAddressLines } from './mapCustomerAddressesToAddressLines'

/**
 * Without resources, i18next returns the key itself, so the expectations compare keys.
 */
const translator = createInstance()
void translator.init({ lng: 'en', resources: {} })

/**
 * The hidden entry has the highest `lastUsed`, 9, yet must not take the mark from the second twin;
 * the last one has no store and yields no row.
 */
const RECENT = [
  { displayAddress: 'twin', storeNo: 1, lastUsed: 1 },
  { displayAddress: 'twin', storeNo: 2, lastUsed: 2 },
  { displayAddress: 'superseded', storeNo: 1, lastUsed: 9, hidden: true },
  { displayAddress: 'out of reach', lastUsed: 1 },
]

test('recent addresses stand without headers, and only the latest is marked', () => {
  const lines = mapCustomerAddressesToAddressLines(RECENT, translator.t)

  expect(lines.map(({ address, name }) => [address, name])).toEqual([
    ['twin', 'Recent Address'],
    ['twin', 'Last Address'],
    ['Add New Address', ''],
  ])
  expect(headerPositions(lines)).toEqual({})
})

test('saved addresses come before recent ones, and the add row may lead', () => {
  const home = { displayAddress: 'home', storeNo: 2, lastUsed: 3, saved: true }
  const lines = mapCustomerAddressesToAddressLines([...RECENT, home], translator.t, true)

  expect(lines.map(({ name }) => name)).toEqual(['', 'SavedAddress', 'Recent Address', 'Recent Address'])
  // The leading add row is not saved, so it counts as the first of the others, at 0.
  expect(headerPositions(lines)).toEqual({ savedHeaderIndex: 1, otherHeaderIndex: 0 })
})
