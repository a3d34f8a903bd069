/*
 * Checks that a stored address comes back unchanged after conversion to the package's form, and
 * that its attributes are written in the order of its market. One table drives both checks, each
 * row giving a market, a locale, the host's fields and the expected line. Separate tests cover
 * which store number wins and which language's entries shape a line.
 */
import { mapAddressToStoredCustomerAddress, mapStoredCustomerAddressToAddress } from './addressConverters'
import {
  getDisplayAddressByAttributes,
  joinDisplayAddress,
  mapAddressAttributesToDisplayAddress,
} from './displayAddress'
import type { CustomerAddress } from './storedCustomerAddress'

const street = { unitNo: '3', streetNo: '12', streetName: 'Main St', suburb: 'Town', postCode: '3000' }
/**
 * The round trip must give back `3-12` and `桜台2-`, final hyphen included, after both have gone
 * through the split and join helpers.
 */
const japan = {
  unitNo: '301',
  buildingName: '朝日',
  streetNo: '3-12',
  streetName: '桜台2-',
  suburb: '青葉市',
  state: '東京都',
  postCode: '100-0001',
}
/**
 * The endings `鄉` and `縣` select `township` and `county` instead of `district` and `city`.
 */
const taiwan = {
  floorNo: '3樓',
  streetNo: '5號',
  streetName: '明月路',
  suburb: '東湖鄉',
  state: '南山縣',
  postCode: '100',
}

// Where a market has no states, the row's state is the market code, because the way back writes it
// there. It must not show in the line: NZ expects `Town 3000`.
describe.each<[string, string, CustomerAddress, string]>([
  ['AU', 'en', { ...street, state: 'VIC' }, '3/12 Main St, Town VIC 3000'],
  ['NZ', 'en', { ...street, state: 'NZ' }, '3/12 Main St, Town 3000'],
  ['NL', 'nl', { ...street, state: 'NL' }, 'Main St 12/3, 3000 Town'],
  ['BE', 'fr', { ...street, state: 'BE' }, 'Main St 12/3, 3000 Town'],
  ['DE', 'de', { ...street, state: 'DE' }, 'Main St 12/3, 3000 Town'],
  ['FR', 'fr', { ...street, buildingName: 'Les Lilas', state: 'FR' }, 'Les Lilas 3, 12 Main St, 3000 Town'],
  ['SG', 'en', { ...street, floorNo: '05', state: 'SG' }, '12 Main St, #05-3, Town 3000'],
  [
    'MY',
    'en',
    { ...street, blockNo: 'A', floorNo: '5', state: 'Perak' },
    'A/5/3, 12 Main St, Town, 3000, Perak',
  ],
  ['JP', 'ja', japan, '東京都青葉市桜台2-3-12 朝日 301, 100-0001'],
  ['TW', 'zh', taiwan, '明月路5號3樓, 100南山縣東湖鄉'],
])('an address in %s', (market, locale, customerAddress, line) => {
  // `lastUsed` is set because the current time would otherwise be filled in, and the commas in the
  // display line check that splitting and joining it loses nothing.
  const stored = {
    customerAddress,
    displayAddress: 'As it was, once shown, to the customer',
    storeNo: 7,
    geo: { latitude: 1, longitude: 2 },
    locale,
    lastUsed: 5,
    deliveryInstructions: 'Side gate',
    provider: { name: 'google', externalIdentifier: 'place' },
  }
  const address = mapStoredCustomerAddressToAddress(stored, market, 'en')

  test('survives the round trip', () => {
    // `addressComponents` is derived and not in the input, so it is taken out first. `toEqual`
    // also disregards the undefined `persistId` and `fromAccount`.
    const { addressComponents: _components, ...back } = mapAddressToStoredCustomerAddress(address)
    expect(back).toEqual(stored)
  })

  test(`is written ${line}`, () => {
    expect(joinDisplayAddress(getDisplayAddressByAttributes(address.attributes, market, locale))).toBe(line)
  })
})

test('the store just looked up wins over the stored one', () => {
  const address = mapStoredCustomerAddressToAddress({ storeNo: 7 }, 'AU', 'en')
  expect(mapAddressToStoredCustomerAddress({ ...address, deliveryStoreNo: 9 }).storeNo).toBe(9)
})

test.each([
  ['zh', '100明月路'],
  ['fr', '明月路 100'],
])('a line in %s uses its own entries, else the English ones, and ends in no separator', (language, line) => {
  const attributes = [
    { name: 'streetName', value: '明月路' },
    { name: 'postcode', value: '100' },
  ]
  // French has no entries, so the English ones apply: street, space, postcode. The `, ` after the
  // postcode is dropped because no state follows.
  const entries = [
    { language: 'zh', attribute: 'postcode', separator: '' },
    { language: 'zh', attribute: 'streetName', separator: '' },
    { language: 'en', attribute: 'streetName', separator: ' ' },
    { language: 'en', attribute: 'postcode', separator: ', ' },
    { language: 'en', attribute: 'state', separator: '' },
  ] as const
  expect(mapAddressAttributesToDisplayAddress(attributes, entries, language)).toBe(line)
})
