/*
 * Checks the address rules of the markets, the Japanese house number and the way a Singapore
 * address reads. For each market, changes are laid one at a time over a valid address, and exactly
 * the harmless ones may leave it valid.
 */
import { isValidHouseNumber } from '../results/chomeDetails'
import type { ManualDeliveryAddress } from './addressForm'
import { formatDisplayAddressSG } from './displayFormats'
import {
  isValidANZAddress,
  isValidBEAddress,
  isValidDEAddress,
  isValidFRAddress,
  isValidNLAddress,
  isValidSGAddress,
} from './inputsConfigs'

type Case = {
  market: string
  isValid: (address: ManualDeliveryAddress) => boolean
  address: ManualDeliveryAddress
  /**
   * Changes that must keep the address valid, often right at a limit, such as a unit of 9
   * characters in Australia.
   */
  harmless: ManualDeliveryAddress[]
  /**
   * Changes that must each make it invalid on their own, such as a unit of 10.
   */
  spoiling: ManualDeliveryAddress[]
}

const long = (length: number) => '1'.repeat(length)

test.each<Case>([
  {
    market: 'AU',
    isValid: isValidANZAddress,
    address: { streetNo: '1', streetName: 'Wattle', suburb: 'Harbourside' },
    harmless: [{ postCode: '' }, { postCode: '2000' }, { unitNo: long(9) }],
    spoiling: [{ postCode: '20000' }, { postCode: '200a' }, { suburb: '' }, { unitNo: long(10) }],
  },
  {
    market: 'DE',
    isValid: isValidDEAddress,
    address: { postCode: '10115', streetName: 'Laternenweg', streetNo: '7a' },
    harmless: [{ streetName: long(50) }],
    spoiling: [{ postCode: '1011' }, { postCode: '1011a' }, { streetName: long(51) }, { streetNo: long(10) }],
  },
  {
    market: 'NL',
    isValid: isValidNLAddress,
    address: { postCode: '1012aB', streetNo: '1a' },
    harmless: [{ unitNo: '' }],
    spoiling: [{ postCode: '1012 AB' }, { streetNo: 'a1' }, { streetNo: '1-2' }, { streetNo: long(7) }],
  },
  {
    market: 'BE',
    isValid: isValidBEAddress,
    address: { streetName: 'Lantaarnstraat', streetNo: '1' },
    harmless: [{ unitNo: long(30) }],
    spoiling: [{ streetName: null }, { streetNo: long(10) }],
  },
  {
    market: 'FR',
    isValid: isValidFRAddress,
    address: { postCode: '75011', suburb: 'Paris', streetName: 'Rue', streetNo: '1' },
    harmless: [{ streetNo: long(12) }],
    spoiling: [{ streetNo: long(13) }, { suburb: null }],
  },
  {
    market: 'SG, a flat',
    isValid: (address) => isValidSGAddress(address, 'nonLanded'),
    address: { streetName: 'Lantern Walk', floorNo: '05', unitNo: '12a' },
    harmless: [{ buildingName: 'Tower' }],
    spoiling: [{ floorNo: '5a' }, { unitNo: '1-2' }, { unitNo: '' }],
  },
  {
    market: 'SG, a house',
    // A house has no floor in its table, so a floor of "5a" is not judged at all, although the
    // same value spoils a flat.
    isValid: (address) => isValidSGAddress(address, 'landed'),
    address: { streetName: 'Lantern Walk' },
    harmless: [{ floorNo: '5a' }],
    spoiling: [{ streetName: '' }],
  },
])('a valid address in $market', ({ isValid, address, harmless, spoiling }) => {
  // One comparison covers both lists: a harmless change that fails goes missing from the result,
  // and a spoiling one that passes turns up in it. The printed difference then shows which change
  // it was.
  expect([...harmless, ...spoiling].filter((change) => isValid({ ...address, ...change }))).toEqual(harmless)
})

test('a Japanese house number is groups of digits without leading zeros', () => {
  // Zeros may end a group, as in "10-20", but not start one, so "1-0" and "1-02" fail. The last
  // candidate is a full-width digit, which is refused too.
  const candidates = ['1', '12-3', '10-20', '', '0', '01', '1-0', '1-02', '1--2', '-1', '1-', ' 1', '１']
  expect(candidates.filter(isValidHouseNumber)).toEqual(['1', '12-3', '10-20'])
})

// With the floor known but the unit empty, the last address reads as a house: the "#" part is
// gone, and the empty building name leaves no stray comma.
test.each([
  [{ floorNo: '05', unitNo: '12' }, '8 Main Street, #05-12, Central 238801'],
  [{ floorNo: '05', unitNo: '12', buildingName: 'Tower' }, '8 Main Street, #05-12, Tower, Central 238801'],
  [{ floorNo: '05', unitNo: '', buildingName: '' }, '8 Main Street, Central 238801'],
])('a Singapore address with %j reads "%s"', (premises, text) => {
  const street = { streetNo: '8', streetName: 'Main Street', suburb: 'Central', postCode: '238801' }
  expect(formatDisplayAddressSG({ ...street, ...premises })).toBe(text)
})
