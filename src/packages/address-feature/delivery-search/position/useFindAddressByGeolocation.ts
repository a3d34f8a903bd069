/*
 * Looks up the addresses around a position through the search provider and reduces them to a
 * single result. Once errors are dealt with, the options decide the way: weighted matching scores
 * the addresses, otherwise rankAddresses filters them and the first is taken. Callers read data or
 * errorCode from the result; isLoaded is passed on from the provider for them to wait on.
 */
import { useFeatures } from '../../contexts/AddressFeatureContext'
import type { Address, GeoLocation } from '../../core/address'
import { type AddressSearchResult, noAddressFoundResult } from '../../core/addressSearchResult'
import type { AddressFilteringOptions } from '../../fields/addressFilteringOptions'
import { geolocationSearchViewMode } from '../deliverySearchConstants'
import { useDeliveryAddressValidation } from '../selection/useDeliveryAddressValidation'
import { useDeliveryAddressSearchProvider } from '../useDeliveryAddressSearchProvider'
import { pickWeightedAddress, rankAddresses } from './pickAddress'

export type DebugMarkerLocation = { chosenMarkerLocation: GeoLocation; otherMarkerLocations: GeoLocation[] }

export type LocatedAddress = Address & { debugMarkerLocation?: DebugMarkerLocation }

/**
 * An address without a position gets a marker at 0, 0, so the marker list keeps one entry for each
 * address.
 */
const positionOf = ({ geoLocation }: Address) => geoLocation ?? { latitude: 0, longitude: 0 }

function withDebugMarkers(chosen: Address, others: Address[]): LocatedAddress {
  return {
    ...chosen,
    debugMarkerLocation: {
      chosenMarkerLocation: positionOf(chosen),
      otherMarkerLocations: others.map(positionOf),
    },
  }
}

function toAddressSearchResult(address: LocatedAddress | undefined): AddressSearchResult<LocatedAddress> {
  return address ? { hasError: false, data: address } : noAddressFoundResult
}

/** Turns a position into the one address that fits it best. */
export function useFindAddressByGeolocation() {
  const { featureEnabled } = useFeatures()
  const [isDebugging] = featureEnabled('DeliveryAddressSearch-DebugGeoLocationResults')
  const provider = useDeliveryAddressSearchProvider({ viewMode: geolocationSearchViewMode })
  const { validationAddress } = useDeliveryAddressValidation()
  const isValid = (address: Address) => validationAddress(address, geolocationSearchViewMode).isValidAddress

  async function findAddressByGeolocation(
    position: GeoLocation,
    options: AddressFilteringOptions = {},
  ): Promise<AddressSearchResult<LocatedAddress>> {
    const answer = await provider.getAddressesByGeolocation(position)
    // An error without a code is turned into the not-found result, so callers can tell the cases
    // apart by errorCode.
    if (answer.hasError) return answer.errorCode ? answer : noAddressFoundResult
    // This path returns early: the range, attribute, search type and validity options are not
    // applied, and no debug markers are added.
    if (options.weightedMatching) {
      return toAddressSearchResult(pickWeightedAddress(position, answer.data, options.weightedMatching))
    }

    const [chosen, ...others] = rankAddresses(position, answer.data, options, isValid)
    return toAddressSearchResult(chosen && isDebugging ? withDebugMarkers(chosen, others) : chosen)
  }

  return { isLoaded: provider.isLoaded, findAddressByGeolocation }
}
