/*
 * Checks the rows of the address and store lists in both directions: what a row shows, and what a
 * pressed row hands back. Stores go through `limitStores` and return by
 * `convertAddressLineToStore`. Search results keep their whole record in `additionalData`, which
 * must also carry the flat and number that the customer typed.
 */
import type { SavedStore } from '#/packages/address-feature/core/storeRecord'
import { mapCustomerAddressToAddressLine, mapSearchAddressToAddressLine } from './addressLines'
import { mapSearchAddressToCustomerAddress } from './customerAddresses'
import { convertAddressLineToStore, limitStores, sortAddressByDistance } from './storeLines'

/**
 * The address holds both a real line break and a written-out "\n", and the row must show neither.
 * The store number doubles as the longitude, so a higher number lies farther from a device at 0,
 * 0.
 */
const store = (storeNo: number, fields: Partial<SavedStore> = {}): SavedStore => ({
  storeNo,
  media: { name: 'Harbour', displayAddress: '1 Quay St\r\n\\nTown' },
  geo: { latitude: 0, longitude: storeNo },
  timeZone: 'Australia/Sydney',
  ...fields,
})

test('hidden stores are skipped before the limit counts, and saved ones are starred', () => {
  // Store 1 is hidden and must not use up one of the two places, so stores 2 and 3 are shown and 4
  // is cut off.
  const lines = limitStores([store(1, { hidden: true }), store(2, { saved: true }), store(3), store(4)], 2)
  expect(lines).toMatchObject([
    { uid: 2, icon: 'favourite', suffix: 'caret', address: '1 Quay St Town' },
    { uid: 3, icon: 'searchResultIcon' },
  ])
})

test('stores sort by their distance from the device, those without one last', () => {
  // A limit of 0 lets all three stores through.
  const near = limitStores([store(2), store(1), store(0)], 0, { coords: { latitude: 0, longitude: 0 } })
  const sorted = [...limitStores([store(9)]), ...near].sort(sortAddressByDistance)
  expect(sorted.map(({ uid }) => uid)).toEqual([0, 1, 2, 9])
  // One degree of longitude on the equator, in kilometres.
  expect(sorted[1]?.suffix).toBeCloseTo(111.194927)
})

test("a pressed line gives back the store's zone, position and minimum order", () => {
  const kept = {
    geo: { latitude: -33, longitude: 151 },
    priceInfo: { minOrderPricePickup: 5 },
    timeZone: 'Australia/Perth',
  }
  expect(limitStores([store(7, kept)]).map(convertAddressLineToStore)).toMatchObject([
    { storeNo: 7, ...kept },
  ])
})

test.each([
  [{ unitNo: '3' }, '3/12 Smith St'],
  [{ unitNo: ' ', buildingName: 'Tower A' }, 'Tower A, 12 Smith St'],
])('a search result with %j reads %s', (fields, name) => {
  // The second case overrides `unitNo` with a blank, which must not leave a "/" before the number.
  const rawAddress = {
    streetNo: '12',
    street: 'Smith St',
    suburb: 'Richmond',
    state: 'VIC',
    postCode: '3121',
    ...fields,
  }
  expect(
    mapSearchAddressToAddressLine([{ storeNo: 7, media: { displayAddress: '' }, rawAddress }]),
  ).toMatchObject([{ name, address: 'Richmond VIC 3121', uid: 7 }])
})

// A result gains only what it lacks: a found number 12 stays although 12a was typed, and a found
// flat 5 stays although 3 was typed. In the last four cases the found number already contains the
// flat, as "3/12" or "14b" does, so adding it would name it twice.
test.each([
  ['3', '12', { streetNo: '12' }, { unitNo: '3', streetNo: '12' }, '3/12 Smith St, Richmond'],
  ['3', '12', {}, { unitNo: '3', streetNo: '12' }, '3/12 Smith St, Richmond'],
  ['3', '12a', { streetNo: '12' }, { unitNo: '3', streetNo: '12' }, '3/12 Smith St, Richmond'],
  ['3', '12', { streetNo: '12', unitNo: '5' }, {}, 'As found'],
  ['3', '12', { streetNo: '3/12' }, {}, 'As found'],
  ['12', '2', { streetNo: '12/2' }, {}, 'As found'],
  ['3', '3', { streetNo: '3/3' }, {}, 'As found'],
  ['B', '14', { streetNo: '14b' }, {}, 'As found'],
])('whoever types flat %s at %s and picks %j gets it', (unitNo, streetNo, found, door, displayAddress) => {
  const rawAddress = { ...found, street: 'Smith St', suburb: 'Richmond' }
  const result = { storeNo: 7, media: { displayAddress: 'As found' }, rawAddress }
  const [line] = mapSearchAddressToAddressLine([result], { unitNo, streetNo }, 'AU')
  // The display text is written anew only when the door has changed. Otherwise the result keeps
  // "As found".
  expect(line?.additionalData).toEqual({
    ...result,
    media: { displayAddress },
    rawAddress: { ...rawAddress, ...door },
  })
})

test('a typed address keeps its street on the way through a line', () => {
  const result = mapCustomerAddressToAddressLine(
    { streetName: 'Anson Road' },
    7,
    () => 'Shown',
  )?.additionalData
  // The street must be handed over separately, because a typed address has it under `streetName`
  // and the mapper looks for `street` in the record.
  expect(mapSearchAddressToCustomerAddress(result, undefined, result?.rawAddress.streetName)).toMatchObject({
    storeNo: 7,
    displayAddress: 'Shown',
    customerAddress: { streetName: 'Anson Road' },
  })
})
