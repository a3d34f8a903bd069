/*
 * Holds the rules that find fault with a search. Each takes the search state, some also the
 * limits, and returns a fault or undefined; the caller sets the order and takes the first fault.
 * The rules send nothing themselves: a report travels inside the fault as a function and runs
 * later, when it is given the reporter.
 */
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import type { useReportAutoCompleteDelivery } from '#/packages/address-feature/analytics/useReportAutoCompleteDelivery'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import {
  ERROR_INVALID_GOOGLE_ADDRESS_COMPONENT,
  ERROR_NO_CLOSEST_GEO_CODED_LOCATION,
  ERROR_NO_RESULTS_DELIVERY,
  ERROR_NO_RESULTS_PICKUP,
  ERROR_SERVER_ERROR_DELIVERY,
  ERROR_SERVER_ERROR_PICKUP,
} from '#/packages/address-feature/core/searchErrorTexts'
import type { PredictionsOutcome } from '../google/useGoogleAutoComplete'
import type { ComponentValidation } from '../google/validateGoogleAddressComponent'
import type { StoreDetails } from '../stores/storeDetails'

export type SearchState = {
  type: ServiceMethod
  input?: string
  predictions?: readonly AddressLine[]
  /** How the request for the predictions of this very input ended. */
  outcome?: PredictionsOutcome
  autoCompleteError?: ComponentValidation
  storeDetails?: StoreDetails
  storeDetailsServerError?: { message: string }
  searchIsCompleted?: boolean
  formError?: string
  geoLocation?: GeoLocation
}

export type Fault = {
  /** Absent for a fault that is reported but not shown. */
  code?: string
  report?: (reporter: ReturnType<typeof useReportAutoCompleteDelivery>) => void
}

export type FaultRule = (
  search: SearchState,
  limits: { characterLimit: number; hidesNoResults: boolean },
) => Fault | undefined

/**
 * "Suburb" becomes "InvalidGoogleAddressComponent:Suburb". The error card splits the code at the
 * colon to name the missing part, so the separator must stay the same in both places.
 */
export const incompleteAddressCode = (missing: string) =>
  `${ERROR_INVALID_GOOGLE_ADDRESS_COMPONENT}:${missing}`

export const formFailed: FaultRule = ({ formError }) => (formError ? { code: formError } : undefined)

/**
 * Only a failed delivery lookup carries a report; for pickup the error is shown without one.
 */
export const lookupFailed: FaultRule = ({ type, input = '', storeDetailsServerError: error }) => {
  if (!error) return undefined
  if (type !== 'Delivery') return { code: ERROR_SERVER_ERROR_PICKUP }
  return {
    code: ERROR_SERVER_ERROR_DELIVERY,
    report: (reporter) => reporter.reportStoreDetailsError(input, error.message),
  }
}

/**
 * A lookup can succeed and still refuse the address. Its `errorCode` is passed on unchanged and so
 * has to be one the cards know, or the generic card appears.
 */
export const deliveryRefused: FaultRule = ({ input = '', storeDetails }) => {
  const code = storeDetails?.errorCode
  return code ? { code, report: (reporter) => reporter.reportStoreDetailsError(input, code) } : undefined
}

/**
 * No validation yet and a valid address both count as no fault.
 */
export const addressUnusable: FaultRule = ({ input = '', autoCompleteError: error, geoLocation }) => {
  if (!error || error.isValid) return undefined
  // `reason` holds either this code or the name of a missing component. Without the check the code
  // itself would be shown to the customer as the missing part.
  if (error.reason.toLowerCase() === ERROR_NO_CLOSEST_GEO_CODED_LOCATION.toLowerCase())
    return {
      code: ERROR_NO_CLOSEST_GEO_CODED_LOCATION,
      report: (reporter) => reporter.reportNoAddressFoundSelection(geoLocation),
    }
  return {
    code: incompleteAddressCode(error.reason),
    report: (reporter) => reporter.reportSelectedAddressIncomplete(input),
  }
}

/** A shorter text is unfinished, and one without an outcome is still being asked for. */
export const noPredictions: FaultRule = (search, { characterLimit, hidesNoResults }) => {
  const { type, input, predictions, outcome, searchIsCompleted } = search
  // A text exactly as long as the limit is judged: with a limit of 25, 24 characters give no fault
  // and 25 can. Existing predictions or a completed search rule the fault out at any length.
  if (predictions?.length || searchIsCompleted || !input || input.length < characterLimit) return undefined
  if (!outcome) return undefined
  // Tested before the empty answer, so that a failed request is not presented as an address that
  // cannot be found.
  if (outcome === 'failed')
    return { code: type === 'Delivery' ? ERROR_SERVER_ERROR_DELIVERY : ERROR_SERVER_ERROR_PICKUP }
  if (type !== 'Delivery') return { code: ERROR_NO_RESULTS_PICKUP }
  // Even when the message is hidden this returns a fault, only without a code, so the report still
  // goes out while nothing is shown.
  return {
    code: hidesNoResults ? undefined : ERROR_NO_RESULTS_DELIVERY,
    report: (reporter) => reporter.reportNoSuggestionsFound(input),
  }
}
