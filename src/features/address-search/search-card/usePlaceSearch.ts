import { useState } from 'react'
import type { AddressLine } from '#/ordering/addresses/addressRecords'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { validate } from '#/packages/address-feature/fields/validators'
import { useAddressSearchError } from '../errors/useAddressSearchError'
import { useAutoComplete } from '../google/useAutoComplete'
import { useGoogleAutoComplete } from '../google/useGoogleAutoComplete'
import { useAddressSearchDetails } from '../stores/useAddressSearchDetails'
import { useLatestAttempt } from '../useLatestAttempt'
import { useAddressSearchValidation } from './useAddressSearchValidation'
import { useFreshSearch } from './useFreshSearch'

export type PlaceSearch = ReturnType<typeof usePlaceSearch>

/** What the delivery and the pickup search card share: the field, its predictions, a pick and the errors. */
export function usePlaceSearch(type: ServiceMethod) {
  const provider = useGoogleAutoComplete(type)
  const { input, predictions, error, isLoading, setInput, getPredictions, getAddress } =
    useAutoComplete(provider)
  const { validationRules } = useAddressSearchValidation()
  const lookup = useAddressSearchDetails()
  const picks = useLatestAttempt()
  const [pickedLine, setPickedLine] = useState<AddressLine>()
  useFreshSearch()

  const errorCode = useAddressSearchError({
    type,
    input,
    predictions,
    autoCompleteError: error,
    storeDetails: lookup.storeDetails,
    storeDetailsServerError: lookup.error,
  })

  function reset() {
    picks.abandon()
    lookup.reset()
    setPickedLine(undefined)
  }

  function edit(text: string) {
    reset()
    setInput(text)
    if (validate(text, validationRules) === undefined) getPredictions(text, true)
    // Still waiting could be the reset for an emptied field, which would wipe what has been typed since.
    else getPredictions.cancel()
  }

  /** The address behind a line, unless it is unusable or the customer has meanwhile typed on. */
  async function resolve(line: AddressLine, shouldValidate: boolean) {
    const isLatest = picks.begin()
    setPickedLine(line)
    const address = await getAddress(line, shouldValidate)
    return isLatest() ? address : undefined
  }

  return {
    type,
    input,
    predictions,
    pickedLine,
    errorCode,
    isLoading: isLoading || lookup.isLoading,
    lookup,
    setInput,
    edit,
    resolve,
    reset,
  }
}
