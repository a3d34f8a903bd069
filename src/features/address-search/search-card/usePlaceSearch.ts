import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { tidyPostcode } from '#/packages/address-feature/core/addressText'
import type { StartTurn } from '#/packages/address-feature/core/useLatestTurn'
import { validate } from '#/packages/address-feature/fields/validators'
import { useAddressSearchError } from '../errors/useAddressSearchError'
import { useAutoComplete } from '../google/useAutoComplete'
import { useGoogleAutoComplete } from '../google/useGoogleAutoComplete'
import { useAddressSearchDetails } from '../stores/useAddressSearchDetails'
import { useAddressSearchValidation } from './useAddressSearchValidation'
import { useFreshSearch } from './useFreshSearch'

export type PlaceSearch = ReturnType<typeof usePlaceSearch>

/** What the delivery and the pickup search card share: the field, its predictions, a pick and the errors. */
export function usePlaceSearch(type: ServiceMethod, startPick: StartTurn) {
  const provider = useGoogleAutoComplete(type)
  const { input, predictions, outcome, error, isLoading, setInput, getPredictions, getAddress } =
    useAutoComplete(provider)
  const { validationRules } = useAddressSearchValidation()
  const lookup = useAddressSearchDetails()
  useFreshSearch()

  // Only a market that searches by postcode has rules.
  const isSearchable = (text: string) => validate(tidyPostcode(text), validationRules) === undefined
  const errorCode = useAddressSearchError({
    type,
    input,
    predictions,
    // A text that the market's rules refuse finds nothing, without being asked for.
    outcome: isSearchable(input) ? outcome : 'answered',
    autoCompleteError: error,
    storeDetails: lookup.storeDetails,
    storeDetailsServerError: lookup.error,
  })

  function reset() {
    startPick()
    lookup.reset()
  }

  function edit(text: string) {
    reset()
    setInput(text)
    if (isSearchable(text)) getPredictions(text, true)
    // Still waiting could be the reset for an emptied field, which would wipe what has been typed since.
    else getPredictions.cancel()
  }

  /** Repeats what has failed, at once: the lookup of a place's stores, or the request for a text's places. */
  function retry() {
    if (lookup.error) return lookup.error.retry()
    edit(input)
    getPredictions.flush()
  }

  /** The address behind a line, unless it is unusable or the customer has meanwhile typed on or chosen another place. */
  function resolve(line: AddressLine, shouldValidate: boolean) {
    getPredictions.cancel()
    return getAddress(line, shouldValidate, startPick())
  }

  return {
    type,
    input,
    predictions,
    errorCode,
    isLoading: isLoading || lookup.isLoading,
    lookup,
    setInput,
    edit,
    retry,
    resolve,
    reset,
  }
}
