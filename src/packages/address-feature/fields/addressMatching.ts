/*
 * Decides whether two addresses name the same place by walking the country's requirement rows and
 * collecting the attributes that disagree. For each row the source of the comparison picks one
 * matching rule, and values are normalised before they are compared. The order of the arguments
 * matters, because the looser rules ask what the first address lacks and look for substitutes only
 * in the second.
 */
import { type Address, type AddressAttribute, getAttributeValue } from '../core/address'
import { AddressAttributeNames } from '../core/addressAttributeNames'
import {
  convertToASCIICharacter,
  convertToIgnoreAccents,
  joinHouseNumber,
  tidyText,
} from '../core/addressText'
import {
  type AddressRequirementConfig,
  addressRequirementMappingsByCountry,
  type MatchingSource,
} from './addressRequirementMappingsByCountry'

export type AddressMatchResult = { IsMatch: boolean; invalidAttributeMatches: string[] }

function normalizeAttributeValue(value = ''): string {
  const text = tidyText(value).toLowerCase()
  return joinHouseNumber(convertToASCIICharacter(convertToIgnoreAccents(text)) ?? '')
}

/** A chome is held with a hyphen ("2-"), a block number without. */
function getAlternativeAttributeValue({ name, value }: AddressAttribute): string {
  return name === AddressAttributeNames.Chome ? value.replace('-', '') : value
}

function getMatchingConfig(
  { sourceAttributeMatchingConfigs: configs }: AddressRequirementConfig,
  source: MatchingSource,
) {
  // A rule for the exact source wins over the "AllSources" one, whatever their order in the row.
  // With neither, the attribute is not compared at all.
  return (
    configs.find((config) => config.source === source) ??
    configs.find((config) => config.source === 'AllSources')
  )
}

function attributeMatches(
  row: AddressRequirementConfig,
  first: Address,
  second: Address,
  source: MatchingSource,
) {
  const config = getMatchingConfig(row, source)
  if (!config || config.matchingRule === 'CanBeDifferent') return true

  const firstValue = getAttributeValue(first.attributes, row.attribute)
  const secondValue = getAttributeValue(second.attributes, row.attribute)
  const equalsFirst = (value: string | undefined) =>
    normalizeAttributeValue(value) === normalizeAttributeValue(firstValue)
  if (equalsFirst(secondValue)) return true
  // Only an empty first value is excused: nothing against "1015 CD" passes, but "1012 AB" against
  // "1015 CD" or against nothing fails.
  if (config.matchingRule === 'MustMatchWhenGiven') return !firstValue

  // With both values present a difference is final. Under a source other than PreConfirmAddress,
  // this rule is as strict as MustMatch.
  const mayUseAlternative =
    source === 'PreConfirmAddress' &&
    config.matchingRule === 'CanMatchAlternativeAttributeWhenEmpty' &&
    !(firstValue && secondValue)
  if (!mayUseAlternative) return false

  const alternatives = second.attributes
    .filter(({ name }) => config.alternativeAttributes?.some((alternative) => alternative === name))
    .map(getAlternativeAttributeValue)
  // A second address with none of the alternatives cannot contradict the first, so it passes.
  // Otherwise one must equal the first value: block number "2" matches chome "2-", but not "3-".
  return alternatives.length === 0 || alternatives.some(equalsFirst)
}

/** Whether two addresses are the same place. When one is a provider's answer, it goes second. */
export function IsSameAddress(first: Address, second: Address, source: MatchingSource): AddressMatchResult {
  if (first.countryCode !== second.countryCode) {
    // Attribute rows belong to one country, so across countries every attribute of the second
    // address is reported.
    return { IsMatch: false, invalidAttributeMatches: second.attributes.map(({ name }) => name) }
  }
  const invalidAttributeMatches = (addressRequirementMappingsByCountry[first.countryCode] ?? [])
    .filter((row) => !attributeMatches(row, first, second, source))
    .map(({ attribute }) => attribute)
  return { IsMatch: invalidAttributeMatches.length === 0, invalidAttributeMatches }
}

/** @public */
export const IsSameAddressFromProvider = (first: Address, second: Address) =>
  IsSameAddress(first, second, 'AddressProvider')

export const IsSameAddressFromAllSources = (first: Address, second: Address) =>
  IsSameAddress(first, second, 'AllSources')
