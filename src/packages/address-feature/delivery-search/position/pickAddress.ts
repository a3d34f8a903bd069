/*
 * Chooses among addresses found around a position in two separate ways. pickWeightedAddress gives
 * each a score and returns the best one; rankAddresses sorts by distance and narrows the list by
 * range, attributes, search type and validity, in that order. Neither changes the list it is
 * given.
 */
import maxBy from 'lodash/maxBy'
import type { Address, AddressAttribute, GeoLocation } from '../../core/address'
import type { AddressFilteringOptions } from '../../fields/addressFilteringOptions'
import { filterOutRangeAddresses, metresBetween, nearestFirst } from './distance'

type WeightedMatching = NonNullable<AddressFilteringOptions['weightedMatching']>

/** Weighs how complete an address is against how far it lies from the position. */
export function pickWeightedAddress(
  position: GeoLocation,
  addresses: readonly Address[],
  { matchingAttributes, matchingAttributeWeight, distanceFromPerMetreNegativeWeight }: WeightedMatching,
): Address | undefined {
  const wanted = new Set<string>(matchingAttributes)
  // An address without a position counts as lying at the position itself and pays no penalty,
  // unlike in rankAddresses, where it comes last. An empty list gives undefined.
  return maxBy(addresses, ({ attributes, geoLocation = position }) => {
    const matches = attributes.filter(({ name }) => wanted.has(name)).length
    const penalty = metresBetween(position, geoLocation) / distanceFromPerMetreNegativeWeight
    return matches * matchingAttributeWeight - penalty
  })
}

function filterByRequiredAttributes(addresses: Address[], required: readonly AddressAttribute[] = []) {
  return addresses.filter(({ attributes }) =>
    required.every(({ name, value }) =>
      attributes.some((held) => held.name === name && held.value === value),
    ),
  )
}

function filterBySearchType(addresses: Address[], types: readonly string[] = []) {
  if (types.length === 0) return addresses
  // A substring is enough: 'complete' accepts the search type 'completeAddress'.
  return addresses.filter(({ addressProviderDetails }) =>
    types.some((type) => addressProviderDetails?.searchByType?.includes(type)),
  )
}

/** The addresses that pass the filters, nearest first. */
export function rankAddresses(
  position: GeoLocation,
  addresses: readonly Address[],
  options: AddressFilteringOptions,
  isValid: (address: Address) => boolean,
): Address[] {
  const { maxDistanceFromGeolocation: range, validAddressHandlingRule: validity } = options
  // A range of 0, or none at all, skips the distance filter.
  const near = range ? filterOutRangeAddresses(position, addresses, range) : nearestFirst(position, addresses)
  const matching = filterBySearchType(
    filterByRequiredAttributes(near, options.requiredMatchingAttributes),
    options.filterAddressByProviderSearchByTypes,
  )
  if (!validity) return matching

  const valid = matching.filter(isValid)
  // With validAddressOnly the list may end up empty; under the other rule the invalid addresses
  // are kept when no valid one is left.
  return validity === 'validAddressOnly' || valid.length > 0 ? valid : matching
}
