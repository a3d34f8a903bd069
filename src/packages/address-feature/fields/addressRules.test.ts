/*
 * Pins the address rules market by market, mostly as tables of cases: which fields a view shows,
 * which error a missing value gives, when a provider check is due, which addresses count as the
 * same, how an edit changes an address, and what weighted matching scores. The cases run through
 * the real requirement table, so a changed row there shows up here as a changed field, error code
 * or mismatch.
 */
import { addressWith } from '#test/addressWith'
import type { AddressAttributeName } from '../core/addressAttributeNames'
import { processUpdatedAddressAttributes } from './addressEdits'
import { createAddressAttributeFields, getAddressConfigBasedOnViewMode } from './addressFields'
import { getAddressFilteringOptions } from './addressFilteringOptions'
import { IsSameAddress } from './addressMatching'
import { getAddressAttributeValidationRules } from './addressRequirements'
import { ShouldRevalidateAddressOnConfirm, validateAddressAttribute } from './attributeValidation'

// Each expected string lists the visible fields in order with their widths, so a change of order
// or width fails as surely as a missing field. An empty string means that nothing is asked.
test.each([
  ['AU', 'List', { freeText: true }, 'unitNumber:Full'],
  ['AU', 'List', { hideOptional: true }, ''],
  [
    'FR',
    'Map',
    { freeText: true },
    'buildingName:Half apartmentNumber:Half houseNumber:Half streetName:Full locality:Half postcode:Half',
  ],
  ['JP', 'List', { hideOptional: true }, 'houseNumber:Full'],
  [
    'SG',
    'Map',
    {},
    'floorNumber:Third unitNumber:Third houseNumber:Third streetName:Full postcode:Full buildingName:Full',
  ],
  [
    'TW',
    'Map',
    { freeText: true, option: 'county' },
    'postcode:Third township:Third county:Third address:Full number:Third floorNumber:Third suit:Third',
  ],
  [
    'MY',
    'Map',
    { freeText: true, hideOptional: true, option: 'landed' },
    'streetNumber:Full streetName:Full postcode:Third',
  ],
  ['LU', 'Map', {}, ''],
] as const)('%s in the %s view with %j asks for "%s"', (market, view, options, expected) => {
  // Each row sets only the options it needs. Spreading them over a full set of undefined keys lets
  // all three be read from any row, and the defaults then fill what is still undefined.
  const {
    freeText = false,
    hideOptional = false,
    option,
  } = { option: undefined, freeText: undefined, hideOptional: undefined, ...options }
  const fields = createAddressAttributeFields(
    undefined,
    jest.fn(),
    hideOptional,
    freeText,
    option,
    market,
    view,
  )
    .filter((field) => field.fieldInputHandling !== 'DontShow')
    .map((field) => `${field.addressAttributeName}:${field.inputWidth}`)
  expect(fields.join(' ')).toBe(expected)
})

// The French postcode shows how errors depend on each other: with no house number it waits for
// that input, and with house number "1" it is simply missing. Spaces alone count as no value. For
// the Taiwanese city on the map, being typeable decides the code before the lack of an alternative
// does.
test.each([
  ['FR', 'List', 'houseNumber', {}, 'ManualInputOfAttributeRequired'],
  ['FR', 'List', 'postcode', {}, 'MissingRequiredAttributeValidateAfterManualInputOtherAttribute'],
  ['FR', 'List', 'postcode', { houseNumber: '1' }, 'MissingRequiredAddressAttribute'],
  ['AU', 'List', 'streetNumber', { streetNumber: '   ' }, 'MissingRequiredAddressAttribute'],
  ['AU', 'List', 'unitNumber', {}, undefined],
  ['TW', 'Map', 'city', {}, 'ManualInputOfAttributeRequired'],
  ['JP', 'List', 'chome', {}, 'RequiredWhenNoAlternativeAttributeAvailable'],
  ['JP', 'List', 'chome', { chiku: '灯町' }, undefined],
] as const)('%s, %s view: the %s of %j gives %s', (market, view, name, values, errorCode) => {
  const requirements = getAddressAttributeValidationRules(market, view)
  const fields = getAddressConfigBasedOnViewMode(market, view, true, true)
  expect(validateAddressAttribute(name, addressWith(market, values), requirements, fields).errorCode).toBe(
    errorCode,
  )
})

// Both views let the number be typed. Only the map's rules carry
// "DontValidateExistsAgainstProvider", which takes the attribute out of the check.
test('a typed house number is checked with the provider in the list, but trusted on the map', () => {
  const address = addressWith('NL', { houseNumber: '12' })
  expect(ShouldRevalidateAddressOnConfirm(address, 'List')).toBe(true)
  expect(ShouldRevalidateAddressOnConfirm(address, 'Map')).toBe(false)
})

test.each([
  [
    'FR',
    'AllSources',
    { streetName: ' Allée de l’Orme ', houseNumber: '１' },
    { streetName: "allee de l'orme", houseNumber: '1' },
    [],
  ],
  ['DE', 'AddressProvider', { houseNumber: '14 B' }, { houseNumber: '14b' }, []],
  ['FR', 'AddressProvider', { houseNumber: '12bis' }, { houseNumber: '12 BIS' }, []],
  ['NL', 'AllSources', { houseNumber: '7a' }, { houseNumber: '7 a' }, []],
  ['NL', 'AddressProvider', { houseNumber: '7 a' }, { houseNumber: '7' }, ['houseNumber']],
  ['BE', 'AllSources', { houseNumber: '1 2' }, { houseNumber: '12' }, ['houseNumber']],
  ['AU', 'AddressProvider', { unitNumber: '1' }, {}, []],
  ['AU', 'PreConfirmAddress', { unitNumber: '1' }, {}, ['unitNumber']],
  ['JP', 'PreConfirmAddress', { blockNumber: '2', chome: '2-' }, { chome: '2-' }, []],
  ['JP', 'PreConfirmAddress', { blockNumber: '2', chome: '3-' }, { chome: '3-' }, ['blockNumber']],
  ['NL', 'PreConfirmAddress', {}, { postcode: '1015 CD' }, []],
  ['NL', 'PreConfirmAddress', { postcode: '1012 AB' }, { postcode: '1015 CD' }, ['postcode']],
  ['JP', 'Migration', { chome: '2-' }, { chiku: '2-' }, ['chome', 'chiku']],
] as const)('%s under %s: %j and %j differ in %j', (market, source, first, second, names) => {
  // The whole result is compared, so the mismatches must come in row order: chome before chiku.
  expect(IsSameAddress(addressWith(market, first), addressWith(market, second), source)).toEqual({
    IsMatch: names.length === 0,
    invalidAttributeMatches: names,
  })
})

describe('folding edits into an address', () => {
  // A minimal form result with one changed field, already marked valid.
  const edited = (attributeName: AddressAttributeName, value: string) => ({
    allValid: true,
    addressFields: [{ attributeName, value, isValid: true }],
  })

  // Clearing the unit leaves the building where it was, so the provider's details stay and only
  // the title loses the "3". A new street number is another place that the provider never
  // returned, so the details become those of a manual entry.
  test('only a change of place takes the address from its provider', () => {
    const address = addressWith('AU', { unitNumber: '3', streetNumber: '12', streetName: 'Wattle Street' })

    expect(processUpdatedAddressAttributes(address, edited('unitNumber', ''), 'Map', 'en')).toMatchObject({
      displayAddress: { title: '12 Wattle Street' },
      addressProviderDetails: address.addressProviderDetails,
    })
    expect(
      processUpdatedAddressAttributes(address, edited('streetNumber', '14'), 'Map', 'en')
        .addressProviderDetails,
    ).toEqual({ provider: 'userManualEntry', searchByType: 'completeAddress' })
  })

  // The third case keeps "No.5" under a Chinese locale, because wording in either language marks
  // the value as already formed.
  test.each([
    ['en', '5', ['No.5', '3 floor']],
    ['zh', '5', ['5號', '3樓']],
    ['zh', 'No.5', ['No.5', '3樓']],
  ])('a Taiwanese address in %s with the number %s takes its forms once', (locale, number, values) => {
    const once = processUpdatedAddressAttributes(
      addressWith('TW', { number }),
      edited('floorNumber', '3'),
      'List',
      locale,
    )
    // The second edit sends the first result through again. Were the wording not recognised,
    // "No.5" would come out as "No.No.5". The empty suit must not add a third value.
    const twice = processUpdatedAddressAttributes(once, edited('suit', ''), 'List', locale)
    expect(twice.attributes.map(({ value }) => value)).toEqual(values)
  })
})

// Only floorNumber and suit are left out, being plainly "Optional". The areas with
// "OptionalWhenAlternativeAvailable" still score, since the filter looks for the exact rule name.
test('weighted matching scores what a market requires', () => {
  expect(getAddressFilteringOptions('TW', true, 'Map').weightedMatching).toMatchObject({
    matchingAttributes: ['number', 'address', 'township', 'district', 'county', 'city', 'postcode'],
    distanceFromPerMetreNegativeWeight: 100,
  })
})
