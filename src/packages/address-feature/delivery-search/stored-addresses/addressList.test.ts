/*
 * Pins down how the stored address list is filtered and updated, using two sample streets whose
 * ids show which entry survived.
 */
import { banksiaAvenue, wattleStreet } from '#test/packageAddresses'
import { addOrUpdateAddressDeliveryModelOnly, filterDeliveryAddresses } from './addressList'

test("the list holds the market's distinct addresses, newest first", () => {
  const stored = [
    wattleStreet({ id: 'first', lastUsed: 1 }),
    wattleStreet({ id: 'repeat', lastUsed: 9 }),
    banksiaAvenue({ id: 'newer', lastUsed: 2 }),
    banksiaAvenue({ id: 'abroad', countryCode: 'NZ' }),
  ]
  // 'repeat' is dropped despite its lastUsed of 9, so the earlier duplicate stands; then 2 sorts
  // before 1. A limit of 0 means no limit.
  expect(filterDeliveryAddresses(stored, 'AU', 0).map(({ id }) => id)).toEqual(['newer', 'first'])
  expect(filterDeliveryAddresses(stored, 'AU', 1)).toHaveLength(1)
})

// An equal id is enough to replace an entry, even with another unit number; without an id, a new
// unit makes a separate entry.
test.each([
  ['its id', wattleStreet({ id: 'wattle' }, { unitNumber: '4' }), ['wattle', 'banksia']],
  ['its place, under its own id', wattleStreet({ id: 'own' }), ['own', 'banksia']],
  ['its place, taking over the id', wattleStreet(), ['wattle', 'banksia']],
  ['nothing', wattleStreet({}, { unitNumber: '4' }), [expect.any(String), 'banksia', 'wattle']],
])('an added address goes first and replaces the entry of %s', (_name, address, ids) => {
  const list = addOrUpdateAddressDeliveryModelOnly(address, [
    banksiaAvenue({ id: 'banksia' }),
    wattleStreet({ id: 'wattle' }),
  ])
  expect(list.map(({ id }) => id)).toEqual(ids)
  // toBe checks identity, so the entry must carry the added address's own attributes array.
  expect(list[0].attributes).toBe(address.attributes)
})
