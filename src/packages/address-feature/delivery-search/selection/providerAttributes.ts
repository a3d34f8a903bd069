/*
 * Combines the attributes of a searched address with those of the provider's answer. Market
 * requirements for a view decide which attribute names may be added or must go, and both exported
 * operations finish in withAttributes, so the display lines are rebuilt whenever the attributes
 * change. The inputs are left unmodified.
 */
import type { Address, AddressAttribute, AddressViewMode } from '../../core/address'
import { getDisplayAddressByAttributes } from '../../core/displayAddress'
import { getMarketAddressRequirementConfigBasedOnView } from '../../fields/addressRequirements'

/** The address with these attributes, and the display lines that go with them. */
export function withAttributes(address: Address, attributes: AddressAttribute[]): Address {
  const displayAddress = getDisplayAddressByAttributes(
    attributes,
    address.countryCode,
    address.locale ?? 'en',
  )
  return { ...address, attributes, displayAddress }
}

function getRequiredAttributeNames(market: string, viewMode: AddressViewMode): string[] {
  return getMarketAddressRequirementConfigBasedOnView(market, viewMode)
    .filter(({ validationRules }) => validationRules.includes('IsRequired'))
    .map(({ attributeName }) => attributeName)
}

/**
 * An attribute qualifies when it is optional and at least one of its matching configs allows a
 * difference for 'AddressProvider' or 'AllSources'. One that may differ for some other source
 * alone is not listed.
 */
function getOptionalAttributesThatCanDiffer(market: string, viewMode: AddressViewMode): string[] {
  return getMarketAddressRequirementConfigBasedOnView(market, viewMode)
    .filter(({ validationRules }) => validationRules.includes('Optional'))
    .filter(({ sourceAttributeMatchingConfigs }) =>
      sourceAttributeMatchingConfigs.some(
        ({ source, matchingRule }) =>
          matchingRule === 'CanBeDifferent' && (source === 'AddressProvider' || source === 'AllSources'),
      ),
    )
    .map(({ attributeName }) => attributeName)
}

/** Adds the required attributes that only the provider knows. The searched address's own are never replaced. */
export function mergeRequiredProviderAttributes(
  searched: Address,
  provided: Address,
  viewMode: AddressViewMode,
  takesProvidedPosition = false,
): Address {
  const required = getRequiredAttributeNames(provided.countryCode, viewMode)
  // If the search has a postcode and the provider has a postcode and a suburb, both required, just
  // the suburb is appended. Names alone are compared, so a differing postcode from the provider is
  // dropped.
  const extra = provided.attributes.filter(
    ({ name }) => required.includes(name) && !searched.attributes.some((own) => own.name === name),
  )
  const { geoLocation } = takesProvidedPosition ? provided : searched
  return withAttributes({ ...searched, geoLocation }, [...searched.attributes, ...extra])
}

/** A flat or building that the provider names need not be the customer's. */
export function removeOptionalProviderAttributes(address: Address, viewMode: AddressViewMode): Address {
  const optional = getOptionalAttributesThatCanDiffer(address.countryCode, viewMode)
  return withAttributes(
    address,
    address.attributes.filter(({ name }) => !optional.includes(name)),
  )
}
