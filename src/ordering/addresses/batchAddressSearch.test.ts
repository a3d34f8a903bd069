import {
  generateBatchAddressSearchVariable,
  mapSearchAddressAndStoreToCustomerAddress,
} from './batchAddressSearch'

const stored = { customerAddress: { unitNo: '5', streetName: 'Main St', postCode: '3000' } }
const result = (storeNo: number) => ({
  storeNo,
  rawAddress: { unitNo: '7', floorNo: '2', street: 'MAIN ST' },
})

test.each([
  ['AU', [stored], { unitNo0: '5', streetName0: 'Main St', postCode0: '3000' }],
  ['SG', [stored, stored], { postCode0: '3000', postCode1: '3000' }],
  ['AU', [], { streetName: '', postCode: '' }],
])('the variables in %s, case %#', (market, addresses, variables) => {
  expect(generateBatchAddressSearchVariable(addresses, market)).toStrictEqual(variables)
})

test.each([
  ['AU', { unitNo: '7', floorNo: '2', streetName: 'MAIN ST' }],
  ['DE', { unitNo: '5', streetName: 'MAIN ST' }],
])('a revalidated address in %s has the fields %j', (market, fields) => {
  expect(mapSearchAddressAndStoreToCustomerAddress(stored, [result(1)], market)?.customerAddress).toEqual(
    fields,
  )
})

test('a revalidated flat keeps its block, which the backend does not know', () => {
  const flat = { customerAddress: { ...stored.customerAddress, blockNo: 'C' } }
  expect(mapSearchAddressAndStoreToCustomerAddress(flat, [result(1)], 'MY')?.customerAddress).toMatchObject({
    blockNo: 'C',
    floorNo: '2',
    unitNo: '7',
  })
})

const FLAT = {
  unitNo: '3',
  streetNo: '12',
  streetName: 'Queen Street',
  suburb: 'Harbourside',
  postCode: '2000',
}
const at = (
  storeNo: number,
  unitNo: string | null,
  streetNo: string | null,
  street: string,
  suburb = 'Harbourside',
) => ({ storeNo, rawAddress: { unitNo, streetNo, street, suburb, postCode: '2001' } })
const inSuburb = (storeNo: number, suburb: string) => ({
  storeNo,
  rawAddress: { ...FLAT, street: 'Queen Street', suburb },
})
const UPPER_QUEEN = at(1, null, '12', 'Upper Queen Street')
const UPDATED = { ...FLAT, postCode: '2001' }

test.each([
  ['near matches only', [UPPER_QUEEN, at(1, '5', '12', 'Queen Street')], 1, FLAT],
  ['near matches of several stores', [UPPER_QUEEN, at(2, '5', '12', 'Queen Street')], undefined, FLAT],
  ['the flat', [UPPER_QUEEN, at(2, '3', '12', 'Queen Street')], 2, UPDATED],
  ['the house only', [UPPER_QUEEN, at(2, null, '12', 'Queen Street')], 2, UPDATED],
  ['the street only', [UPPER_QUEEN, at(2, null, null, 'Queen Street')], 2, UPDATED],
  ['its like elsewhere', [at(1, '3', '12', 'Queen Street', 'Northgate'), UPPER_QUEEN], 1, FLAT],
  ['the flat in the number', [at(1, null, '12/3', 'Queen Street')], 1, { unitNo: null, streetNo: '12/3' }],
  ['its like in the next suburb, too', [inSuburb(1, 'Northgate'), inSuburb(2, 'Harbourside')], 2, FLAT],
  ['nothing', [], undefined, FLAT],
])('a flat stays the same when the search finds %s', (_case, results, storeNo, customerAddress) => {
  const found = mapSearchAddressAndStoreToCustomerAddress({ customerAddress: FLAT }, results, 'AU')
  expect(found).toMatchObject({ storeNo, customerAddress })
})

test('of several Japanese chomes the stored one counts, though the search writes it out', () => {
  const chome = { customerAddress: { streetNo: '4-12', streetName: '灯町2-' } }
  const results = [at(1, null, null, '灯町1丁目'), at(2, null, null, '灯町2丁目')]
  expect(mapSearchAddressAndStoreToCustomerAddress(chome, results, 'JP')?.storeNo).toBe(2)
})

test('revalidating keeps an address hidden, and keeps its delivery instructions and the time of its use', () => {
  const kept = { hidden: true, deliveryInstructions: 'Side gate', lastUsed: 5 }
  expect(mapSearchAddressAndStoreToCustomerAddress({ ...stored, ...kept }, [result(1)], 'AU')).toMatchObject(
    kept,
  )
})
