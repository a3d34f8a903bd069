import { translatorWith } from '#test/translatorWith'
import { mapDeliveryAddressWithAdditionalFieldsToStoredCustomerAddress } from './additionalFields'
import { mapCountryToDisplayAddress } from './displayAddress'

const plain = { streetNo: '12', streetName: 'Main St', suburb: 'Town', state: 'ST', postCode: '3000' }
const full = { ...plain, unitNo: '3', floorNo: '05', buildingName: 'Plaza' }

test.each([
  ['AU', '3/12 Main St, Town ST 3000', '12 Main St, Town ST 3000'],
  ['NZ', '3/12 Main St, Town ST 3000', '12 Main St, Town ST 3000'],
  ['TW', '3/12 Main St, Town ST 3000', '12 Main St, Town ST 3000'],
  ['NL', 'Main St 12/3, 3000 Town ST', 'Main St 12, 3000 Town ST'],
  ['BE', 'Main St 12/3, 3000 Town ST', 'Main St 12, 3000 Town ST'],
  ['DE', 'Main St 12, 3000 Town ST', 'Main St 12, 3000 Town ST'],
  ['FR', '12 Main St, 3000 Town ST', '12 Main St, 3000 Town ST'],
  ['SG', '12 Main St, #05-3, Plaza, Town 3000', '12 Main St, Town 3000'],
  ['JP', '3000 ST Town Main St 12 Plaza', '3000 ST Town Main St 12'],
  ['MY', 'Plaza, 3, 12 Main St, Town, 3000 ST', '12 Main St, Town, 3000 ST'],
])('%s writes "%s", and leaves no separator behind for a missing field', (market, fullLine, plainLine) => {
  expect([full, plain, {}].map((fields) => mapCountryToDisplayAddress(fields, market))).toEqual([
    fullLine,
    plainLine,
    '',
  ])
})

describe('an address with the fields that the customer typed', () => {
  const store = (market: string, found: Record<string, string>, typed?: Record<string, string>) =>
    mapDeliveryAddressWithAdditionalFieldsToStoredCustomerAddress(
      translatorWith(),
      {
        displayAddress: 'As found',
        addressComponents: Object.entries(found).map(([type, value]) => ({ type, value })),
      },
      typed && Object.fromEntries(Object.entries(typed).map(([type, value]) => [type, { value }])),
      market,
    )

  test.each<[string, Record<string, string>, Record<string, string> | undefined, Record<string, string>]>([
    ['AU', { unitNo: '1' }, { unitNo: '' }, { unitNo: '' }],
    ['JP', { buildingName: 'Sunrise' }, { unitNo: '301' }, { buildingName: 'Sunrise 301' }],
    ['JP', { buildingName: 'Sunrise', unitNo: '301' }, undefined, { buildingName: 'Sunrise', unitNo: '301' }],
    ['MY', {}, { blockNo: 'A', floorNo: '3', unitNo: '12' }, { unitNo: 'A/3/12' }],
    ['MY', {}, { blockNo: '', unitNo: '12' }, { blockNo: '', unitNo: '12' }],
  ])('in %s, %j with %j is stored as %j', (market, found, typed, fields) => {
    expect(store(market, found, typed).customerAddress).toEqual(fields)
  })

  test('carries what the backend has no field for as a note', () => {
    const typed = { deliveryInstructionsFieldOne: '4', deliveryInstructionsFieldTwo: '2' }
    expect(store('BE', {}, typed)).toMatchObject({
      displayAddress: 'As found',
      additionalInformation: 'Unit Number: 4, Floor Number: 2. ',
    })
    expect(store('FR', {}, typed).additionalInformation).toBeUndefined()
  })
})
