/*
 * Checks how an order's address finds its way back to the account address it was copied from, and
 * so to the driver's note there. Each case builds account entries with `inAccount`, changes the
 * copy as a customer might, and looks the source up in a list whose other entries are near misses.
 * `renewAccountCopy` must give undefined when no source is left, while `withAccountNote` keeps the
 * address and clears its note.
 */
import { mapStoredCustomerAddressToAddress } from '#/packages/address-feature/core/addressConverters'
import type { CustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { nameAccountAddress, renewAccountCopy, withAccountNote } from './accountCopies'

const HOUSE = { streetNo: '12', streetName: 'Wattle Street', suburb: 'Harbourside' }

function inAccount(door: CustomerAddress, deliveryInstructions = 'Ring the top bell') {
  const customerAddress = { ...HOUSE, ...door }
  const fromAccount = nameAccountAddress('customer-mia', customerAddress)
  return { customerAddress, fromAccount, deliveryInstructions, saved: true }
}

test.each([
  ['a floor and a room', {}, { floorNo: '2', unitNo: '3' }, { unitNo: '3' }],
  ["a flat in the account's building", { buildingName: 'Rose Court' }, { unitNo: '3' }, {}],
])('a copy with %s added follows its own source, not a neighbour’s address', (_case, door, added, next) => {
  // The first neighbour has flat 3 just as the copy has, so its known parts all match. Only
  // `fromAccount`, which was taken before the flat was added, tells the two apart.
  const [source, neighbour] = [inAccount(door), inAccount(next, 'Side gate')]
  const customerAddress = { ...source.customerAddress, ...added }
  const copy = mapStoredCustomerAddressToAddress({ ...source, customerAddress, saved: false }, 'AU', 'en')

  // The neighbour stands first, so a lookup that took the first match by parts alone would answer
  // "Side gate".
  expect(renewAccountCopy(copy, [neighbour, source])?.additionalProperties).toMatchObject({
    deliveryInstructions: 'Ring the top bell',
  })
  expect(renewAccountCopy(copy, [neighbour])).toBeUndefined()
})

test.each([
  ['a flat added', {}, { unitNo: '3' }, 'Ring the top bell'],
  [
    'its Malaysian flat typed again',
    { unitNo: 'C/3/12' },
    { blockNo: 'C', floorNo: '3', unitNo: '12' },
    'Ring the top bell',
  ],
  ['its floor without the zero', { floorNo: '05', unitNo: '12' }, { floorNo: '5' }, 'Ring the top bell'],
  ['a block added to its flat', { floorNo: '3', unitNo: '12' }, { blockNo: 'C' }, 'Ring the top bell'],
  ['another flat', { unitNo: '2' }, { unitNo: '3' }, undefined],
  ['another number', {}, { streetNo: '14' }, undefined],
])("whether an order to the account's address with %s has its note", (_case, door, changes, note) => {
  const source = inAccount(door)
  // The same door in another street and another flat in the house: neither may lend its note.
  const others = [inAccount({ ...door, streetName: 'Queen Street' }), inAccount({ unitNo: '4' })]
  const customerAddress = { ...source.customerAddress, ...changes }
  const order = { ...source, customerAddress, saved: false }
  expect(withAccountNote(order, [...others, source]).deliveryInstructions).toBe(note)
  // The order came with "Ring the top bell" of its own, which must go once its source is no longer
  // known.
  expect(withAccountNote(order, others).deliveryInstructions).toBeUndefined()
})

test("an order to the account's house tells the driver what it tells of the flat that was added", () => {
  const [house, flat] = [inAccount({}), inAccount({ unitNo: '3' }, 'Side gate')]
  // The order still names the house in `fromAccount` but has the door of flat 3. An entry at the
  // same door is looked for before the named one, so the flat wins although the house is listed
  // first.
  const order = { ...house, customerAddress: flat.customerAddress, saved: false }
  const { deliveryInstructions } = withAccountNote(order, [house, flat])
  expect(deliveryInstructions).toBe('Side gate')
})
