/*
 * Supplies a function that turns a prediction's id into a full address in two stages. The first
 * takes the address from the prediction itself or asks the provider; the second may swap it for
 * the address found at its position, if the market's rules call for that. An error in the first
 * stage is returned as it is, and when the second finds nothing the first address stands.
 */
import { type Address, type AddressViewMode, getAttributeValue } from '../../core/address'
import { AddressSearchErrorCodes } from '../../core/addressErrorCodes'
import type { AddressPrediction, AddressSearchResult } from '../../core/addressSearchResult'
import {
  type AddressTypeHandlingMapping,
  getMarketAddressTypeHandlingMapping,
} from '../../core/addressTypeHandling'
import type { AddressFilteringOptions } from '../../fields/addressFilteringOptions'
import { useFindAddressByGeolocation } from '../position/useFindAddressByGeolocation'
import { useDeliveryAddressSearchProvider } from '../useDeliveryAddressSearchProvider'

function getGeolocationSearchOptions(
  address: Address,
  row: AddressTypeHandlingMapping,
): AddressFilteringOptions {
  return {
    maxDistanceFromGeolocation: row.filterByDistance,
    requiredMatchingAttributes: (row.filterByMatchingAttributesValue ?? []).flatMap((name) => {
      // An attribute the address lacks is left out, as there is no value to compare. If the row
      // names two attributes and the address has only the postcode 238801, that postcode is the
      // one requirement.
      const value = getAttributeValue(address.attributes, name)
      return value ? [{ name, value }] : []
    }),
    validAddressHandlingRule: row.validAddressHandlingRules,
    filterAddressByProviderSearchByTypes: row.filterAddressByProviderSearchByTypes,
  }
}

/** Gives a function that finds the address behind a prediction. */
export function useResolvePrediction(viewMode: AddressViewMode) {
  const { getAddressByAddressId } = useDeliveryAddressSearchProvider({ viewMode })
  const { findAddressByGeolocation } = useFindAddressByGeolocation()

  async function addressOf(
    addressId: string,
    predictions: AddressPrediction[],
  ): Promise<AddressSearchResult<Address>> {
    // A complete address in the list saves a request. An id without one goes to the provider, and
    // gives an error if the provider has no lookup by id.
    const data = predictions.find((prediction) => prediction.addressId === addressId)?.completeAddress
    if (data) return { hasError: false, data }
    if (getAddressByAddressId) return getAddressByAddressId(addressId)
    return { hasError: true, errorCode: AddressSearchErrorCodes.ProviderDoesntSupportGetAddressById }
  }

  /** Some partial results stand for the one address at their position. */
  async function refine(address: Address): Promise<Address> {
    const row = getMarketAddressTypeHandlingMapping(address, 'SelectedAddressFromAutoComplete', viewMode)
    // Both are needed: a rule that asks for the search, and a position to search at.
    if (!row?.handlingRules.includes('SearchByLocation') || !address.geoLocation) return address

    const { data } = await findAddressByGeolocation(
      address.geoLocation,
      getGeolocationSearchOptions(address, row),
    )
    return data ?? address
  }

  return async (
    addressId: string,
    predictions: AddressPrediction[],
  ): Promise<AddressSearchResult<Address>> => {
    // Refining needs an address, so it is skipped when the first stage failed.
    const result = await addressOf(addressId, predictions)
    return result.hasError ? result : { hasError: false, data: await refine(result.data) }
  }
}
