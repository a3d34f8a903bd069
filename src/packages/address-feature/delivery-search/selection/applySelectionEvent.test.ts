/*
 * Runs selection events from a table and compares the end state, squeezed into one string, with
 * the expected one. `outcomeOf` builds a context whose store lookup, address match and reporter
 * are fakes, applies the event and reads back the selection, the last error and any change of
 * view. Validation uses the package's own rules and field configuration, so a change to a market's
 * requirements can change the outcomes here. Rows state only what differs from the defaults.
 */
import { packageAddress, wattleStreet } from '#test/packageAddresses'
import type { Address, DeliveryAddressSelectionAction } from '../../core/address'
import { getAddressConfigBasedOnViewMode } from '../../fields/addressFields'
import { getAddressAttributeValidationRules } from '../../fields/addressRequirements'
import type { DeliveryStoreSearchResult } from '../position/useStoreDeliverySearch'
import { getAddressValidationResult } from './addressValidationResult'
import { applySelectionEvent } from './applySelectionEvent'
import type { SelectionContext, SelectionFlags } from './selectionContext'
import type { DeliveryAddressMatchResult } from './useSearchDeliveryAddressMatch'

type Given = Partial<Pick<SelectionContext, 'selection' | 'viewMode'>> & {
  /**
   * Names the flags that are on; those not named are off.
   */
  on?: (keyof SelectionFlags)[]
  lookup?: DeliveryStoreSearchResult
  /**
   * Left out, the match returns the searched address itself. Any list, even an empty one, means
   * there was no valid match, and its entries are the attributes that differed.
   */
  unmatched?: string[]
}

/** Gives "status method store error reason", leaving out what is absent, and "->Map" for a change of view. */
async function outcomeOf(action: DeliveryAddressSelectionAction, address: Address, given: Given) {
  // By default a row runs in the list view, without flags, and every position is served by store
  // 7. That is where the 7 at the end of many outcomes comes from.
  const { on = [], viewMode = 'List', lookup = { canDeliver: true, storeNo: 7 }, unmatched } = given
  const setError = jest.fn<void, Parameters<SelectionContext['setError']>>()
  const toggleViewMode = jest.fn()
  // Reassigned by `setSelection` below, so the outcome reads the last selection set, or the given
  // one if the event sets none.
  let { selection } = given
  const match = (found: Address): DeliveryAddressMatchResult => ({
    validMatchingAddress: unmatched ? undefined : found,
    invalidAddressAttributes: unmatched ?? [],
  })

  await applySelectionEvent(
    {
      action,
      selection,
      viewMode,
      addressInput: '',
      flags: {
        skipsStoreLookup: on.includes('skipsStoreLookup'),
        asksForAdditionalFields: on.includes('asksForAdditionalFields'),
        keepsOwnAddressList: on.includes('keepsOwnAddressList'),
        confirmsRecentAddresses: on.includes('confirmsRecentAddresses'),
        isPostcodeFirst: on.includes('isPostcodeFirst'),
        opensMapWhenInvalid: on.includes('opensMapWhenInvalid'),
      },
      // Takes the view as an argument, because requirements and fields are chosen by country and
      // view.
      validationAddress: (checked, view) =>
        getAddressValidationResult(
          checked,
          getAddressAttributeValidationRules(checked.countryCode, view),
          getAddressConfigBasedOnViewMode(checked.countryCode, view, true, true),
        ),
      findMatchingDeliveryAddress: (searched) => Promise.resolve(match(searched)),
      // Answers the same for any position, so rows steer the store through `lookup` and not
      // through coordinates.
      getDeliveryStoreByGeolocation: () => Promise.resolve(lookup),
      reporter: {
        reportConfirmAddressMaps: jest.fn(),
        reportManualAddressAttributeEntryRequired: jest.fn(),
        reportSelectedAddressIncomplete: jest.fn(),
        reportSelectedAutoCompleteAddress: jest.fn(),
        reportStoreDetailsError: jest.fn(),
      },
      setSelection: (next) => (selection = next),
      setError,
      toggleViewMode,
    },
    address,
  )

  // Only the last call counts. An error that was set and then cleared leaves no trace in the
  // outcome.
  const error = setError.mock.lastCall?.[0]
  // The order is fixed and absent parts close up. An undeliverable address has no store number, so
  // its error code directly follows the method, as in "UnableToDelivery AutoCompleteAddressSearch
  // OutOfDeliveryArea".
  return [
    selection?.deliveryAddressStatus,
    selection?.methodAddressSelected,
    selection?.deliveryStoreNo,
    error?.errorCode,
    error?.reason,
    toggleViewMode.mock.calls.length > 0 && '->Map',
  ]
    .filter(Boolean)
    .join(' ')
}

/**
 * `searchByType` matters as much as the attributes: without a house number, a result found as
 * `streetName` lets the customer type one in, while one found as `locality` is invalid.
 */
const inBerlin = (searchByType: string, houseNumber?: string) =>
  packageAddress(
    'DE',
    { houseNumber, streetName: 'Laternenweg', locality: 'Berlin', postcode: '10115' },
    { geoLocation: { latitude: 52.531, longitude: 13.386 }, addressProviderDetails: { searchByType } },
  )

const HOUSE = wattleStreet()
/**
 * Lacks two required attributes, so that the reason shows how their names are joined.
 */
const NO_NUMBER = wattleStreet({}, { streetNumber: undefined, postcode: undefined })
/**
 * The same street gives two outcomes: when selected from the search it waits for a number, but
 * when confirmed without one it is an error naming `houseNumber`.
 */
const STREET = inBerlin('streetName')
/**
 * The street once the customer has added number 7.
 */
const TYPED_IN = inBerlin('streetName', '7')
/**
 * Serves as the earlier selection in the confirming rows. Its status tells the event that the
 * number was typed in, so a failed match gives `ManualStreetNumberNotFound`.
 */
const AWAITS_NUMBER: Address = {
  ...STREET,
  deliveryAddressStatus: 'MissingRequiredAttributeManualAddressInputRequired',
}
/**
 * `as const` keeps the error code a literal, which the type of the lookup result needs.
 */
const OUT_OF_AREA = { canDeliver: false, errorCode: 'OutOfDeliveryArea' } as const
/**
 * The host's store number is text: "12A" is read as store 12, while "0" leaves the address
 * undeliverable.
 */
const storedAt = (storeNo: string) => wattleStreet({ additionalProperties: { storeNo } })

const SEARCHED = 'AutoCompleteAddressSearch'
const COMPLETE = 'HasRequiredAttributes'
const INVALID = 'HasInvalidAttributes'
/**
 * With `opensMapWhenInvalid` the same status comes with the method `Map` and a change of view.
 */
const TO_TYPE_IN = 'MissingRequiredAttributeManualAddressInputRequired'
const MISSING = 'MissingRequiredAddressAttribute'
/**
 * When the lookup can deliver but names no store, this code is the whole outcome, so no selection
 * was set.
 */
const UNKNOWN = 'UnknownErrorContactSupport'

/**
 * For example, a plain house picked in the list is valid and gets the default store:
 * "HasRequiredAttributes AutoCompleteAddressSearch 7". In the map view the number is absent,
 * because the customer confirms before the store is looked up.
 */
type Row = [name: string, address: Address, given: Given, outcome: string]

// prettier-ignore
const TRANSITIONS: [DeliveryAddressSelectionAction, Row[]][] = [
  ['SelectedAddressFromAutoComplete', [
    ['a house gets its store', HOUSE, {}, `${COMPLETE} ${SEARCHED} 7`],
    ['the map view confirms first', HOUSE, { viewMode: 'Map' }, `${COMPLETE} ${SEARCHED}`],
    ['additional fields come first', HOUSE, { on: ['asksForAdditionalFields'] }, `${COMPLETE} ${SEARCHED}`],
    ['dynamic territories need no store', HOUSE, { on: ['skipsStoreLookup'] }, `CanDelivery ${SEARCHED}`],
    ['no position', wattleStreet({ geoLocation: undefined }), {}, `UnableToDelivery ${SEARCHED} ${UNKNOWN}`],
    ['a store without a number', HOUSE, { lookup: { canDeliver: true } }, UNKNOWN],
    ['no store number is inherited', wattleStreet({ deliveryStoreNo: 2 }), { selection: wattleStreet({ deliveryStoreNo: 1 }), lookup: OUT_OF_AREA }, `UnableToDelivery ${SEARCHED} OutOfDeliveryArea`],
    ['missing attributes are named', NO_NUMBER, {}, `${INVALID} ${SEARCHED} ${MISSING} streetNumber&&postcode`],
    ['the map can complete them', NO_NUMBER, { on: ['opensMapWhenInvalid'] }, `${TO_TYPE_IN} Map ->Map`],
    ['alternatives are named', packageAddress('JP', { houseNumber: '1', ku: 'K', todofuken: 'T', postcode: '1' }), {}, `${INVALID} ${SEARCHED} ${MISSING} chome||chiku`],
    ['a number may be typed in', STREET, {}, `${TO_TYPE_IN} ${SEARCHED}`],
    ['but not for a town', inBerlin('locality'), {}, `${INVALID} ${SEARCHED} ${MISSING} houseNumber`],
    ['postcode first: a street', STREET, { on: ['isPostcodeFirst'] }, `PreConfirmAddress ${SEARCHED}`],
    ['postcode first: a house', HOUSE, { on: ['isPostcodeFirst'] }, `${COMPLETE} ${SEARCHED} 7`],
  ]],
  ['SelectedRecentAddress', [
    ["the host's names its store", storedAt('12A'), {}, 'CanDelivery RecentAddress 12'],
    ['or cannot be used', storedAt('0'), {}, `UnableToDelivery RecentAddress ${UNKNOWN}`],
    ["the package's is looked up", storedAt('12'), { on: ['keepsOwnAddressList'] }, `${COMPLETE} RecentAddress 7`],
    ['unconfirmed, it waits', HOUSE, { on: ['keepsOwnAddressList', 'confirmsRecentAddresses'] }, `${COMPLETE} RecentAddress`],
    ['confirmed, it does not', wattleStreet({ confirmationStatus: 'Confirmed' }), { on: ['keepsOwnAddressList', 'confirmsRecentAddresses'] }, `${COMPLETE} RecentAddress 7`],
  ]],
  ['ConfirmingAddressDetails', [
    ['the method stays', HOUSE, { selection: wattleStreet({ methodAddressSelected: 'Map' }), unmatched: [] }, `${COMPLETE} Map 7`],
    ['a gap is now an error', STREET, {}, `${INVALID} ${SEARCHED} ${MISSING} houseNumber`],
    ['a typed number that exists', TYPED_IN, { selection: AWAITS_NUMBER }, `${COMPLETE} ${SEARCHED} 7`],
    ['one that does not', TYPED_IN, { selection: AWAITS_NUMBER, unmatched: [] }, `${INVALID} ${SEARCHED} ManualStreetNumberNotFound`],
  ]],
  ['ConfirmingPreAddressDetails', [
    ['found', TYPED_IN, { on: ['isPostcodeFirst'] }, `${COMPLETE} PreConfirmAddress 7`],
    ['found, in the map view', TYPED_IN, { on: ['isPostcodeFirst'], viewMode: 'Map' }, `${COMPLETE} ${SEARCHED}`],
    ['another address found', TYPED_IN, { on: ['isPostcodeFirst'], unmatched: ['houseNumber'] }, `${INVALID} PreConfirmAddress NoAddressFound`],
    ['nothing found', TYPED_IN, { on: ['isPostcodeFirst'], unmatched: [] }, `${INVALID} PreConfirmAddress UnknownErrorCallingSearchProvider`],
  ]],
  ['SelectedCurrentLocationAddress', [['a house', HOUSE, {}, `${COMPLETE} CurrentLocation 7`]]],
  ['SelectedAddressFromMap', [['a house', HOUSE, { viewMode: 'Map' }, `${COMPLETE} Map`]]],
  ['SelectedAddressFromChome', [['nothing is validated', NO_NUMBER, {}, 'CanDelivery ChomeAddress 7']]],
  ['UnSelectingAddress', [['the selection goes', HOUSE, { selection: AWAITS_NUMBER }, '']]],
]

// Makes one group per action and one test per row, both named from the table.
describe.each(TRANSITIONS)('%s', (action, rows) => {
  test.each(rows)('%s', async (_name, address, given, outcome) => {
    expect(await outcomeOf(action, address, given)).toBe(outcome)
  })
})
