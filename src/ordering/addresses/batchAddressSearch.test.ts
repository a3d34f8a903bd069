/*
 * Checks both ends of the query that asks which store serves each stored address today: the
 * numbered variables that go out, and the choice of a store from the matches that come back.
 * Whatever the search finds, only `storeNo` of the stored address may change.
 */
import {
  generateBatchAddressSearchVariable,
  mapSearchAddressAndStoreToCustomerAddress,
} from './batchAddressSearch'

const stored = { customerAddress: { unitNo: '5', streetName: 'Main St', postCode: '3000' } }
// The number at the end of each name is the address's position in the list. Singapore sends the
// postcode alone, a missing postcode goes out as an empty string, and an empty list gives names
// without a number.
test.each([
  ['AU', [stored], { unitNo0: '5', streetName0: 'Main St', postCode0: '3000' }],
  ['MY', [{ customerAddress: { streetName: 'Main St' } }], { streetName0: 'Main St', postCode0: '' }],
  ['SG', [stored, stored], { postCode0: '3000', postCode1: '3000' }],
  ['AU', [], { streetName: '', postCode: '' }],
])('the variables in %s, case %#', (market, addresses, variables) => {
  // The strict comparison also fails on a key that is present but undefined, so absent parts must
  // be left out altogether.
  expect(generateBatchAddressSearchVariable(addresses, market)).toStrictEqual(variables)
})

const FLAT = {
  unitNo: '3',
  streetNo: '12',
  streetName: 'Queen Street',
  suburb: 'Harbourside',
  postCode: '2000',
}
/**
 * A match as the backend writes it: the street under `street`, null for parts it does not have,
 * and a state that the stored address lacks and must not pick up.
 */
const found = (storeNo: number, fields: object = {}) => {
  const { streetName: street, ...rest } = FLAT
  return {
    storeNo,
    rawAddress: { ...rest, street, state: 'NSW', buildingName: null, floorNo: null, ...fields },
  }
}
const upperQueen = (storeNo: number) => found(storeNo, { street: 'Upper Queen Street' })
const inNorthgate = (storeNo: number) => found(storeNo, { suburb: 'Northgate', postCode: '2100' })

// The stored address names store 7. A match for the house itself outweighs that, so store 2 wins
// over it. Among equals, store 7 is kept if it is there. Failing that, the matches must agree on
// one store, as two neighbours of store 1 do, or the address ends up without any.
test.each([
  ['the flat', [upperQueen(1), found(2)], 2],
  ['the flat in capitals', [upperQueen(1), found(2, { street: 'QUEEN STREET' })], 2],
  ['its like in the next suburb, too', [inNorthgate(1), found(2)], 2],
  ['the next flat', [upperQueen(1), found(2, { unitNo: '4' })], 2],
  ['the street only', [upperQueen(1), found(2, { unitNo: null, streetNo: null })], 2],
  ['the house in the areas of two stores, of which one served it', [found(1), found(7)], 7],
  ['neighbours of one store', [upperQueen(1), inNorthgate(1)], 1],
  ['neighbours of several stores', [upperQueen(1), inNorthgate(2)], undefined],
  ['neighbours of several stores, of which one served it', [upperQueen(1), inNorthgate(7)], 7],
  ['a store without an address', [upperQueen(1), { storeNo: 2, rawAddress: null }], undefined],
  ['nothing', [], undefined],
])('an address stays as it is when the search finds %s', (_case, results, storeNo) => {
  const address = { customerAddress: FLAT, displayAddress: '3/12 Queen Street', hidden: true, lastUsed: 5 }
  expect(mapSearchAddressAndStoreToCustomerAddress({ ...address, storeNo: 7 }, results)).toEqual({
    ...address,
    storeNo,
  })
})
