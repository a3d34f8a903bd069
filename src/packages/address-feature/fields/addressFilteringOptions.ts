import type { AddressAttribute, AddressViewMode } from '../core/address'
import { getMarketMapConfiguration } from '../maps/marketMaps'
import { getAddressAttributeValidationRules } from './addressRequirements'

/** How to choose among the addresses found at a position. */
export type AddressFilteringOptions = {
  /** In metres. */
  maxDistanceFromGeolocation?: number
  requiredMatchingAttributes?: readonly AddressAttribute[]
  filterAddressByProviderSearchByTypes?: readonly string[]
  validAddressHandlingRule?: 'validAddressOnly' | 'validAddressGivePriority'
  /** An address scores for each of the attributes that it has, and loses a point for every so many metres. */
  weightedMatching?: {
    matchingAttributes: readonly string[]
    distanceFromPerMetreNegativeWeight: number
    matchingAttributeWeight: number
  }
}

const MATCHING_ATTRIBUTE_WEIGHT = 0.6

function getMarketsMaxDistanceForAddressesFromGeolocation(market: string): number {
  return getMarketMapConfiguration(market).maxDistanceAddressesAllowedFromMarkerGeolocation
}

export function getAddressFilteringOptions(
  market: string,
  isWeighted: boolean,
  viewMode: AddressViewMode,
): AddressFilteringOptions {
  const distance = getMarketsMaxDistanceForAddressesFromGeolocation(market)
  if (!isWeighted) return { maxDistanceFromGeolocation: distance }

  return {
    weightedMatching: {
      matchingAttributes: getAddressAttributeValidationRules(market, viewMode)
        .filter(({ validationRules }) => !validationRules.includes('Optional'))
        .map(({ attributeName }) => attributeName),
      distanceFromPerMetreNegativeWeight: distance,
      matchingAttributeWeight: MATCHING_ATTRIBUTE_WEIGHT,
    },
  }
}
