/*
 * Turns the per-market table into the requirements that hold in one view. For each row it takes
 * the config of that view or falls back to the default, then flattens it into lists that callers
 * can search without null checks. Row order is kept.
 */
import type { AddressViewMode } from '../core/address'
import type { AddressAttributeName } from '../core/addressAttributeNames'
import {
  type AddressRequirementConfig,
  addressRequirementMappingsByCountry,
  type AttributeValidationRule,
} from './addressRequirementMappingsByCountry'

export type RequirementView = AddressViewMode | 'Default'

export type AddressAttributeRequirement = {
  attributeName: AddressAttributeName
  validationRules: readonly AttributeValidationRule[]
  alternativeAttributes: readonly AddressAttributeName[]
}

export function getAddressAttributeValidationConfig(
  { addressValidationConfigs: configs }: AddressRequirementConfig,
  viewMode: RequirementView,
) {
  // The search runs twice so that an exact view wins even when "Default" comes first in the row.
  return (
    configs.find((config) => config.viewMode === viewMode) ??
    configs.find((config) => config.viewMode === 'Default')
  )
}

/** The market's requirements as they stand in one view, each with its rules for comparing addresses. */
export function getMarketAddressRequirementConfigBasedOnView(market: string, viewMode: RequirementView) {
  // A market without an entry gives an empty list, so nothing is required of its addresses.
  return (addressRequirementMappingsByCountry[market] ?? []).map((row) => {
    const config = getAddressAttributeValidationConfig(row, viewMode)
    return {
      attributeName: row.attribute,
      validationRules: config?.attributeValidationRules ?? [],
      alternativeAttributes: config?.alternativeAttributes ?? [],
      sourceAttributeMatchingConfigs: row.sourceAttributeMatchingConfigs,
    }
  })
}

export function getAddressAttributeValidationRules(
  market: string,
  viewMode: RequirementView,
): AddressAttributeRequirement[] {
  // The matching configs stay on the returned objects; only the declared type leaves them out.
  return getMarketAddressRequirementConfigBasedOnView(market, viewMode)
}
