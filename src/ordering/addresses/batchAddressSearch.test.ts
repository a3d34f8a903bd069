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

test.each([
  [[1, 1], 1],
  [[1, 2], undefined],
  [[], undefined],
])('results for the stores %j give store %s', (stores, storeNo) => {
  expect(mapSearchAddressAndStoreToCustomerAddress(stored, stores.map(result), 'AU')?.storeNo).toBe(storeNo)
})

test('revalidating keeps an address hidden, and keeps its delivery instructions', () => {
  const kept = { hidden: true, deliveryInstructions: 'Side gate' }
  expect(mapSearchAddressAndStoreToCustomerAddress({ ...stored, ...kept }, [result(1)], 'AU')).toMatchObject(
    kept,
  )
})
