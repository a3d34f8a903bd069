/*
 * Holds, for each market, which address attributes are asked for, how strictly each view demands
 * them, and how two addresses are compared on them. The small builders at the top make the view
 * rules and the matching rules, and the table at the end puts them together as one row per
 * attribute. Validation reads a row's view configs and address matching reads its source configs,
 * so a change to a shared constant reaches every market that uses it.
 */
import type { ByMarket } from '#/platform/settings/marketCodes'
import type { AddressViewMode } from '../core/address'
import type { AddressAttributeName } from '../core/addressAttributeNames'

export type AttributeValidationRule =
  | 'IsRequired'
  | 'Optional'
  | 'ManualInputAllowed'
  | 'DontValidateExistsAgainstProvider'
  | 'ValidateAfterManualInputOtherAttribute'
  | 'OptionalWhenAlternativeAvailable'

/** Why two addresses are compared. "AllSources" also stands in for a source that a row does not name. */
export type MatchingSource = 'AddressProvider' | 'AllSources' | 'Migration' | 'PreConfirmAddress'

/**
 * One view's rules for an attribute. A config for a named view replaces the "Default" one as a
 * whole and nothing is merged, so it has to repeat each rule that should still hold there.
 */
type AddressValidationConfig = {
  viewMode: AddressViewMode | 'Default'
  attributeValidationRules: readonly AttributeValidationRule[]
  /**
   * Any one of these, when filled in, excuses the attribute from being empty. They count only
   * together with "OptionalWhenAlternativeAvailable".
   */
  alternativeAttributes?: readonly AddressAttributeName[]
}

export type SourceAttributeMatchingConfig = {
  source: MatchingSource
  matchingRule:
    'MustMatch' | 'MustMatchWhenGiven' | 'CanBeDifferent' | 'CanMatchAlternativeAttributeWhenEmpty'
  /**
   * Attributes of the second address that may stand in when either side lacks this one. Only
   * "CanMatchAlternativeAttributeWhenEmpty" reads them.
   */
  alternativeAttributes?: readonly AddressAttributeName[]
}

export type AddressRequirementConfig = {
  attribute: AddressAttributeName
  addressValidationConfigs: readonly AddressValidationConfig[]
  sourceAttributeMatchingConfigs: readonly SourceAttributeMatchingConfig[]
}

type Views = AddressRequirementConfig['addressValidationConfigs']
type Matching = AddressRequirementConfig['sourceAttributeMatchingConfigs']

const view = (
  viewMode: AddressValidationConfig['viewMode'],
  ...attributeValidationRules: AttributeValidationRule[]
): AddressValidationConfig => ({ viewMode, attributeValidationRules })

/**
 * On the map the customer may type the value, and the provider is not asked whether it exists.
 */
const TYPED_ON_MAP = view('Map', 'IsRequired', 'ManualInputAllowed', 'DontValidateExistsAgainstProvider')
const OPTIONAL: Views = [view('Default', 'Optional')]
const ALWAYS_REQUIRED: Views = [view('Default', 'IsRequired')]
/**
 * In the list the value has to come with the address and cannot be typed; on the map it can.
 */
const REQUIRED: Views = [...ALWAYS_REQUIRED, TYPED_ON_MAP]

/**
 * Makes an attribute required only while all of the named ones are empty. A chome that names chiku
 * may be left out once chiku has a value.
 */
const unlessGiven = (...alternativeAttributes: AddressAttributeName[]): Views => [
  { ...view('Default', 'OptionalWhenAlternativeAvailable'), alternativeAttributes },
]

/**
 * Unlike TYPED_ON_MAP, this leaves the provider check on for a typed value.
 */
const TAIWAN_ON_MAP: Views = [...ALWAYS_REQUIRED, view('Map', 'IsRequired', 'ManualInputAllowed')]
const TAIWAN_STREET: Views = [...TAIWAN_ON_MAP, view('List', 'IsRequired', 'ManualInputAllowed')]
/**
 * The alternatives are given twice because the Map config hides the Default one completely.
 * Without them in the second entry, an empty township on the map would be an error even with a
 * district filled in.
 */
const taiwanArea = (...alternativeAttributes: AddressAttributeName[]): Views => [
  ...unlessGiven(...alternativeAttributes),
  { ...view('Map', 'OptionalWhenAlternativeAvailable', 'ManualInputAllowed'), alternativeAttributes },
]

const mayDiffer = (source: MatchingSource): SourceAttributeMatchingConfig => ({
  source,
  matchingRule: 'CanBeDifferent',
})
/**
 * Lets an empty value on either side be compared with one other attribute of the second address.
 */
const mayMatch = (source: MatchingSource, other: AddressAttributeName): SourceAttributeMatchingConfig => ({
  source,
  matchingRule: 'CanMatchAlternativeAttributeWhenEmpty',
  alternativeAttributes: [other],
})

/**
 * Naming "AllSources" makes this the fallback, so a row that starts with it is strict for every
 * source it does not list separately.
 */
const MUST_MATCH: SourceAttributeMatchingConfig = { source: 'AllSources', matchingRule: 'MustMatch' }
/** For an attribute that tells two of the customer's addresses apart, but that a provider need not know. */
const OWN_DETAIL: Matching = [MUST_MATCH, mayDiffer('AddressProvider'), mayDiffer('Migration')]

/**
 * Rows without matching rules of their own must agree under every source.
 */
const row = (
  attribute: AddressAttributeName,
  addressValidationConfigs: Views,
  sourceAttributeMatchingConfigs: Matching = [MUST_MATCH],
): AddressRequirementConfig => ({ attribute, addressValidationConfigs, sourceAttributeMatchingConfigs })

const required = (...names: AddressAttributeName[]) => names.map((name) => row(name, REQUIRED))
/**
 * Never demanded, and ignored against a provider's answer. Unit "1" against no unit is the same
 * place for AddressProvider but a mismatch for PreConfirmAddress.
 */
const details = (...names: AddressAttributeName[]) => names.map((name) => row(name, OPTIONAL, OWN_DETAIL))
/**
 * The two area names excuse each other when one is empty. By default a difference is accepted
 * under PreConfirmAddress; chome passes a stricter last argument and is compared with the block
 * number instead.
 */
const japaneseArea = (
  name: AddressAttributeName,
  other: AddressAttributeName,
  onCard = mayDiffer('PreConfirmAddress'),
) => row(name, unlessGiven(other), [MUST_MATCH, mayMatch('Migration', other), onCard])

/**
 * With its only rule on the fallback source, a building name can never cause a mismatch.
 */
const BUILDING_NAME = row('buildingName', OPTIONAL, [mayDiffer('AllSources')])
/**
 * The number may be typed in every view, but only outside the map must the provider know it.
 */
const EUROPEAN_NUMBER = row('houseNumber', [
  view('Default', 'IsRequired', 'ManualInputAllowed'),
  TYPED_ON_MAP,
])
const EUROPEAN_STREET = [
  ...required('streetName', 'locality'),
  // A long street has several postcodes, so the provider names one only once it has the house number.
  row(
    'postcode',
    [view('Default', 'IsRequired', 'ValidateAfterManualInputOtherAttribute'), TYPED_ON_MAP],
    [...OWN_DETAIL, { source: 'PreConfirmAddress', matchingRule: 'MustMatchWhenGiven' }],
  ),
]
const LOW_COUNTRIES = [EUROPEAN_NUMBER, ...details('addition'), ...EUROPEAN_STREET]

/** Errors and mismatches are listed in row order. */
export const addressRequirementMappingsByCountry: ByMarket<readonly AddressRequirementConfig[]> = {
  AU: [...details('unitNumber'), ...required('streetNumber', 'streetName', 'suburb', 'state', 'postcode')],
  NZ: [...details('unitNumber'), ...required('streetNumber', 'streetName', 'suburb', 'postcode')],
  BE: LOW_COUNTRIES,
  NL: LOW_COUNTRIES,
  DE: [EUROPEAN_NUMBER, ...EUROPEAN_STREET],
  FR: [BUILDING_NAME, ...details('apartmentNumber'), EUROPEAN_NUMBER, ...EUROPEAN_STREET],
  JP: [
    ...details('apartmentNumber'),
    BUILDING_NAME,
    row('houseNumber', [{ ...TYPED_ON_MAP, viewMode: 'Default' }]),
    row('blockNumber', OPTIONAL, [MUST_MATCH, mayMatch('PreConfirmAddress', 'chome')]),
    japaneseArea('chome', 'chiku', mayMatch('PreConfirmAddress', 'blockNumber')),
    japaneseArea('chiku', 'chome'),
    japaneseArea('ku', 'shikuchoson'),
    japaneseArea('shikuchoson', 'ku'),
    row('todofuken', ALWAYS_REQUIRED),
    row('postcode', ALWAYS_REQUIRED),
  ],
  SG: [
    ...details('unitNumber', 'floorNumber'),
    BUILDING_NAME,
    ...required('houseNumber', 'streetName', 'cityState', 'postcode'),
  ],
  TW: [
    ...details('floorNumber', 'suit'),
    row('number', TAIWAN_STREET, [MUST_MATCH, mayDiffer('AddressProvider')]),
    row('address', TAIWAN_STREET),
    row('township', taiwanArea('district', 'city')),
    row('district', taiwanArea('township', 'city')),
    row('county', taiwanArea('city')),
    row('city', taiwanArea('county', 'district', 'township')),
    row('postcode', TAIWAN_ON_MAP),
  ],
  MY: [
    ...details('unitNumber', 'blockNumber', 'floorNumber'),
    BUILDING_NAME,
    ...required('streetNumber', 'streetName'),
    row('suburb', OPTIONAL),
    row('city', OPTIONAL),
    ...required('postcode'),
  ],
  DK: [],
  KH: [],
  LU: [],
}
