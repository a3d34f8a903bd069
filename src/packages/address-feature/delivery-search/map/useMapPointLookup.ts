/*
 * Turns a point on the map into a selected address, or into an error when none can be had. lookUp
 * starts the search and hands its promise to awaitPick together with a callback; the callback
 * passes the answer to select, which emits the address or goes on to fail. Nothing is kept here
 * between calls: results leave through deliveryAddressChange, setCurrentError and onNoAddress.
 */
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { useCustomer } from '../../contexts/AddressCustomerContext'
import { useFeatures, useLanguage } from '../../contexts/AddressFeatureContext'
import type { Address, GeoLocation } from '../../core/address'
import { AddressSearchErrorCodes } from '../../core/addressErrorCodes'
import type { AddressSearchResult } from '../../core/addressSearchResult'
import { getAddressFilteringOptions } from '../../fields/addressFilteringOptions'
import {
  DeliveryAddressErrorCodes,
  DeliverySearchErrorEventCodes,
  GenericDeliverySearchErrorCodes,
} from '../deliverySearchErrorCodes'
import type { DeliverySearch } from '../deliverySearchTypes'
import { useFindAddressByGeolocation } from '../position/useFindAddressByGeolocation'
import { useDeliverySearchEventLogger } from '../useDeliverySearchEventLogger'

export type MapLookupProps = Pick<
  DeliverySearch,
  'viewMode' | 'deliveryAddressChange' | 'awaitPick' | 'setCurrentError'
>

/** For the customer to fill in. */
const blankAddress = (countryCode: string, locale: string): Address => ({
  countryCode,
  locale,
  attributes: [],
  displayAddress: { title: '', subtitle: '' },
  addressProviderDetails: { provider: 'default', providerAddressId: '', searchByType: 'default' },
})

/** Selects the address at a point of the map. */
export function useMapPointLookup(
  { viewMode, deliveryAddressChange, awaitPick, setCurrentError }: MapLookupProps,
  onNoAddress: (point: GeoLocation) => void,
) {
  const { currentCountryCode } = useCustomer()
  const { language } = useLanguage()
  const { isLoaded, findAddressByGeolocation } = useFindAddressByGeolocation()
  const { reportNoAddressFoundSelection, reportPinMove } = useReportAutoCompleteDelivery()
  const { logErrorEvent } = useDeliverySearchEventLogger()
  const { featureEnabled } = useFeatures()
  const [allowsFreeText, isWeighted] = featureEnabled(
    'DeliveryAddressSearch-FallbackToFreeText',
    'DeliveryAddressSearch-MapSearchUseWeightedOption',
  )

  // A point without an address is an ordinary outcome: it goes to analytics and the selection is
  // dropped. Any other code is logged as a failure, and no change of the selection is emitted.
  // onNoAddress runs in both cases.
  function fail(point: GeoLocation, errorCode: string | undefined) {
    if (errorCode === AddressSearchErrorCodes.NoAddressFound) {
      reportNoAddressFoundSelection(point)
      setCurrentError({ errorCode: DeliveryAddressErrorCodes.NoAddressFoundForLocation })
      deliveryAddressChange('UnSelectingAddress')
    } else {
      // The message holds the error code and leaves out the point; the scene tests check that no
      // place reaches the events.
      logErrorEvent(
        DeliverySearchErrorEventCodes.FailedToGetAddressByGeolocationUsingMap,
        `Failed to get address by geolocation using map. Error: ${errorCode}`,
      )
      setCurrentError({ errorCode: GenericDeliverySearchErrorCodes.UnknownErrorContactSupport })
    }
    onNoAddress(point)
  }

  function lookUp(point: GeoLocation) {
    const options = getAddressFilteringOptions(currentCountryCode, isWeighted, viewMode)
    // The callback closes over point, so an answer is paired with the point it was asked for, even
    // when another lookup has begun since.
    awaitPick(findAddressByGeolocation(point, options), (answer) => select(point, answer))
  }

  function select(point: GeoLocation, { data, errorCode }: AddressSearchResult<Address>) {
    // With free text allowed, an answer without data becomes a blank address whatever its error
    // code, so fail is reached only while that flag is off.
    const found = data ?? (allowsFreeText ? blankAddress(currentCountryCode, language) : undefined)
    if (!found) return fail(point, errorCode)

    // The driver goes where the customer put the pin, not to the middle of the building.
    const address = { ...found, geoLocation: point }
    reportPinMove(point, address)
    deliveryAddressChange('SelectedAddressFromMap', address)
  }

  return { isLoaded, lookUp }
}
