/*
 * Decides how to go on when a customer picks a search result that stands only for a street,
 * postcode or town. A table keyed by country code holds rows, and a row is found by the search
 * type in the address's provider details, the view mode and the action. Callers can ask for the
 * whole row or just its handling rules. Only the second way checks the flag.
 */
import {
  type Address,
  type AddressViewMode,
  COMPLETE_ADDRESS,
  type DeliveryAddressSelectionAction,
} from './address'
import { type AddressAttributeName, AddressAttributeNames } from './addressAttributeNames'

type HandlingRule = 'SearchByLocation' | 'DisallowManualInputRule' | 'AdditionalLookupAddress'

/** What to do with a search result that names less than a whole address. */
export type AddressTypeHandlingMapping = {
  addressSearchByType: AddressAttributeName
  applyToViewModes: readonly AddressViewMode[]
  applyRulesToDeliveryAddressActions: readonly DeliveryAddressSelectionAction[]
  /** The row counts only for a caller that names this flag. */
  flagName?: string
  handlingRules: readonly HandlingRule[]
  /** In metres. */
  filterByDistance?: number
  filterByMatchingAttributesValue?: readonly AddressAttributeName[]
  validAddressHandlingRules?: 'validAddressOnly' | 'validAddressGivePriority'
  filterAddressByProviderSearchByTypes?: readonly string[]
}

const { Locality, Postcode, StreetName } = AddressAttributeNames

/**
 * Without `as const` the arrays would widen to plain strings, and the rows that spread this object
 * would no longer fit the mapping type.
 */
const CHOSEN_PREDICTION = {
  applyToViewModes: ['List', 'Map'],
  applyRulesToDeliveryAddressActions: ['SelectedAddressFromAutoComplete'],
} as const

const askForTheRest = (addressSearchByType: AddressAttributeName): AddressTypeHandlingMapping => ({
  ...CHOSEN_PREDICTION,
  addressSearchByType,
  flagName: 'DeliveryAddressSearch-ShowPreConfirmAddress',
  handlingRules: ['AdditionalLookupAddress'],
})

const EUROPEAN_ROWS: readonly AddressTypeHandlingMapping[] = [
  askForTheRest(Postcode),
  askForTheRest(StreetName),
  // A house number cannot complete the name of a town.
  { ...CHOSEN_PREDICTION, addressSearchByType: Locality, handlingRules: ['DisallowManualInputRule'] },
]

/** @public */
export const addressTypeHandlingMappingByCountry: Partial<
  Record<string, readonly AddressTypeHandlingMapping[]>
> = {
  BE: EUROPEAN_ROWS,
  DE: EUROPEAN_ROWS,
  FR: EUROPEAN_ROWS,
  NL: EUROPEAN_ROWS,
  JP: [askForTheRest(Postcode)],
  // A Singapore postcode belongs to one building, so the address at its position is the one meant.
  SG: [
    {
      ...CHOSEN_PREDICTION,
      addressSearchByType: Postcode,
      handlingRules: ['SearchByLocation'],
      filterByDistance: 100,
      filterByMatchingAttributesValue: [Postcode],
      validAddressHandlingRules: 'validAddressGivePriority',
      filterAddressByProviderSearchByTypes: [COMPLETE_ADDRESS],
    },
  ],
}

export function getMarketAddressTypeHandlingMapping(
  address: Address,
  action: DeliveryAddressSelectionAction,
  viewMode: AddressViewMode,
): AddressTypeHandlingMapping | undefined {
  // The first row that fits wins. A country without an entry gives undefined, and so does an
  // address without provider details.
  return addressTypeHandlingMappingByCountry[address.countryCode]?.find(
    (row) =>
      row.addressSearchByType === address.addressProviderDetails?.searchByType &&
      row.applyToViewModes.includes(viewMode) &&
      row.applyRulesToDeliveryAddressActions.includes(action),
  )
}

export function getAddressSearchTypeHandlingRulesForAddress(
  address: Address,
  action: DeliveryAddressSelectionAction,
  viewMode: AddressViewMode,
  flagName?: string,
): readonly HandlingRule[] {
  const row = getMarketAddressTypeHandlingMapping(address, action, viewMode)
  // A row without a flag counts for every caller: a German town gives DisallowManualInputRule even
  // when no flag is named. A Dutch postcode gives an empty list until the caller names the row's
  // flag.
  return row && (!row.flagName || row.flagName === flagName) ? row.handlingRules : []
}
