/*
 * Gives the screens named functions for the steps of the delivery search, all of which end in the
 * report function of useDeliveryInteractionReport. Small factories fix the event type and put the
 * argument into the right field of the details: nothing, typed input, an address, or an address
 * with its location. Store errors and typing are handled separately, as they are sorted by code or
 * sampled by length before anything is reported.
 */
import type { GeoLocation } from '../core/address'
import { ERROR_OUT_OF_DELIVERY_AREA, ERROR_UNSAFE_AREA } from '../core/searchErrorTexts'
import type { DeliveryInteractEventType } from './deliveryAnalyticsEvents'
import { useDeliveryInteractionReport } from './useDeliveryInteractionReport'

/** The host's own searches report their own address records. */
type ReportedAddress = object & { geoLocation?: GeoLocation }

/**
 * Lowercased here and again on the incoming code, so the comparison ignores case.
 */
const OUT_OF_AREA_CODES = [ERROR_OUT_OF_DELIVERY_AREA, ERROR_UNSAFE_AREA].map((code) => code.toLowerCase())

/** Typing is sampled: only every so many characters are reported. */
const INPUT_SAMPLE_LENGTH = 4

/**
 * Empty text needs its own test, because 0 % 4 is 0 and it would pass as a multiple. With a step
 * of 4, lengths 4, 8 and 12 are reported.
 */
const isLengthMultipleOf = (text: string, step: number) => text !== '' && text.length % step === 0
const shouldReportAddressInput = (text: string) => isLengthMultipleOf(text, INPUT_SAMPLE_LENGTH)

export function useReportAutoCompleteDelivery() {
  const { reportDeliveryInteraction: report, reportSearchVersion, isLogging } = useDeliveryInteractionReport()

  // The returned function ignores its arguments, so used as a press handler it does not pass the
  // press event on as details.
  const plain = (type: DeliveryInteractEventType) => () => report(type)
  const withInput = (type: DeliveryInteractEventType) => (input: string) => report(type, { input })
  const withAddress = (type: DeliveryInteractEventType) => (address: object) => report(type, { address })
  // The location is copied into a field of its own and also stays inside the address. An address
  // without one is reported with an undefined geolocation.
  const withPlace = (type: DeliveryInteractEventType) => (address: ReportedAddress) =>
    report(type, { geolocation: address.geoLocation, address })

  return {
    reportSelectedPickup: plain('SelectedPickup'),
    reportAddressSearchToolTipShown: plain('AddressSearchToolTipShown'),
    reportSelectedMapsView: plain('SelectedMapsView'),
    reportSelectedListView: plain('SelectedListView'),
    reportLocationServicesOn: plain('LocationServicesOn'),
    reportLocationServicesOff: plain('LocationServicesOff'),
    reportSelectedLandedAddress: plain('SelectedLandedAddress'),
    reportSelectedNonLandedAddress: plain('SelectedNonLandedAddress'),

    reportNoSuggestionsFound: withInput('NoSuggestionsFound'),
    reportSelectedAddressIncomplete: withInput('SelectedAddressIncomplete'),
    reportSelectedClassicDeliverySearch: withInput('SelectedClassicDeliverySearch'),
    reportCompleteCanDeliver: withInput('CompleteCanDeliver'),

    reportSelectedAutoCompleteAddress: withAddress('SelectedAutoCompleteAddress'),
    reportFallBackAddressSearchAddressSearched: withAddress('FallBackAddressSearchAddressSearched'),
    reportFallBackAddressSearchAddressSelected: withAddress('FallBackAddressSearchAddressSelected'),
    reportFallBackAddressSearchNoAddressFound: withAddress('FallBackAddressSearchNoAddressFound'),
    reportDeliveryAddressSelected: withAddress('SelectedDeliveryAddress'),
    reportCustomerPlacedOrder: withAddress('CustomerPlacedOrder'),

    reportConfirmAddressMaps: withPlace('ConfirmAddressMaps'),
    reportSelectedCurrentLocation: withPlace('SelectedCurrentLocation'),
    reportSelectedRecentLocation: withPlace('SelectedRecentLocation'),

    reportViewMapsAddressIncomplete: (errorCode: string) =>
      report('ViewMapsAddressIncomplete', { errorCode }),
    reportPinMove: (geolocation: GeoLocation, address?: object) =>
      report('PinMove', { geolocation, address }),
    reportNoAddressFoundSelection: (geolocation?: GeoLocation) =>
      report('NoAddressFoundSelection', { geolocation }),
    // The step details have no field for an attribute name, so it travels in an object under
    // `address`.
    reportManualAddressAttributeEntryRequired: (addressAttributeName: string) =>
      report('AddressRequiredManualAddressAttributeInput', { address: { addressAttributeName } }),

    // Landing is also the moment at which the search version is reported, once for each call.
    reportLandedDeliveryAutoCompletePage: () => {
      report('LandedDeliveryAutoCompletePage')
      reportSearchVersion()
    },
    reportStoreDetailsError: (input: string, errorCode: string | undefined, geolocation?: GeoLocation) => {
      // None of the event types behind an isLogging check is in the interaction configuration, so
      // with logging off there is nothing to send and stopping here loses nothing.
      if (!isLogging) return
      const isOutOfArea = OUT_OF_AREA_CODES.includes(errorCode?.toLowerCase() ?? '')
      report(isOutOfArea ? 'AddressOutOfDeliveryArea' : 'StoreServiceError', {
        input,
        errorCode,
        geolocation,
      })
    },
    // Only the length at the time of the call counts. Text that jumps from 3 to 9 characters, as a
    // paste can make it, is not reported, while deleting back to 8 is.
    reportAddressInput: (input: string) => {
      if (isLogging && shouldReportAddressInput(input)) report('UserInputChange', { input })
    },
  }
}
