/*
 * Turns typed text into predictions, and a chosen prediction into the delivery address. Each edit
 * drops the selection at once, starts a new pick and schedules a search after a pause; choosing a
 * row resolves it and reports the address through `deliveryAddressChange`. Text and rows are kept
 * here, while the error, the selection and the pick belong to the caller. A search checks that its
 * pick is still the latest before it changes anything.
 */
import { useState } from 'react'
import { useDebouncedCallback } from 'use-debounce'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { useCustomer } from '../../contexts/AddressCustomerContext'
import type { Address } from '../../core/address'
import { AddressSearchErrorCodes } from '../../core/addressErrorCodes'
import type { AddressSearchResult } from '../../core/addressSearchResult'
import { PATTERNS } from '../../fields/validators'
import {
  type AddressPredictionDisplay,
  mapAddressPredictionToAddressPredictionDisplay,
} from '../../formatting/predictions'
import { getSearchErrors } from '../../providers/addressSearchProvider'
import { DeliverySearchErrorEventCodes } from '../deliverySearchErrorCodes'
import type { DeliverySearch } from '../deliverySearchTypes'
import { useDeliveryAddressSearchProvider } from '../useDeliveryAddressSearchProvider'
import type { DeliverySearchError } from '../useDeliverySearchError'
import { useDeliverySearchEventLogger } from '../useDeliverySearchEventLogger'
import { useAverageAddressLength } from './useAverageAddressLength'
import { useResolvePrediction } from './useResolvePrediction'

type PredictionsProps = Pick<
  DeliverySearch,
  'viewMode' | 'deliveryAddressChange' | 'startPick' | 'awaitPick' | 'setCurrentError' | 'setAddressInput'
>

const TYPING_PAUSE_MS = 700

/** Predictions for what the customer types, and the choice of one. */
export function useDeliveryAddressPredictions({
  viewMode,
  deliveryAddressChange,
  startPick,
  awaitPick,
  setCurrentError,
  setAddressInput,
}: PredictionsProps) {
  const [userInput, setUserInput] = useState<string>()
  const [predictions, setPredictions] = useState<AddressPredictionDisplay[]>([])

  const { currentCountryCode } = useCustomer()
  const { getPredictions } = useDeliveryAddressSearchProvider({ viewMode })
  const resolvePrediction = useResolvePrediction(viewMode)
  const averageLength = useAverageAddressLength()
  const reporter = useReportAutoCompleteDelivery()
  const { logErrorEvent } = useDeliverySearchEventLogger()

  // Sets both together, so a list shown without an error also removes the previous error.
  function show(list: AddressPredictionDisplay[], error?: DeliverySearchError) {
    setPredictions(list)
    setCurrentError(error)
  }

  async function search(text: string, isLatest: () => boolean) {
    // The pick may have been overtaken during the pause, for example by the choice of a row.
    if (!isLatest()) return
    setUserInput(text)
    // An emptied field clears rows and error without asking the provider.
    if (!text) return show([])

    // In Japan the search goes by postcode, so text that fails the partial pattern gets a format
    // error and no request is sent.
    if (currentCountryCode === 'JP' && !PATTERNS.postalCodeJPPartial.test(text)) {
      return show([], { errorCode: AddressSearchErrorCodes.InvalidPostalCodeFormat })
    }

    const answer = await getPredictions(text)
    // Checked again, because a late answer to an older text would otherwise replace newer rows.
    if (!isLatest()) return

    const error = getSearchErrors(text, averageLength, answer)
    if (error?.errorCode === AddressSearchErrorCodes.NoPredictionsFound)
      reporter.reportNoSuggestionsFound(text)
    if (error) return show([], error)

    reporter.reportAddressInput(text)
    // Reached only without an error, so the caller does not receive text whose search failed.
    setAddressInput(text)
    show(answer.data?.map(mapAddressPredictionToAddressPredictionDisplay) ?? [])
  }

  // Edits less than 700 ms apart lead to one search, which runs with the arguments of the last
  // edit.
  const searchAfterPause = useDebouncedCallback(search, TYPING_PAUSE_MS)

  // Only the search waits for the pause. `startPick()` is evaluated while the arguments are built,
  // so it runs on each edit.
  function onInputChange(text: string) {
    // Whatever was chosen, or is still on its way, is not what the customer is now looking for.
    deliveryAddressChange('UnSelectingAddress')
    // A pick ends this search, too.
    void searchAfterPause(text, startPick().isLatest)
  }

  // The current rows go along, since one of them may already carry the complete address.
  function onSelectAddress(addressId: string) {
    if (addressId) awaitPick(resolvePrediction(addressId, predictions), choose)
  }

  // Receives the resolved pick. Success empties the rows but keeps the searched text; failure logs
  // the provider's code and shows a general error instead.
  function choose({ data: address, errorCode }: AddressSearchResult<Address>) {
    if (address) {
      setPredictions([])
      deliveryAddressChange('SelectedAddressFromAutoComplete', address)
      return reporter.reportSelectedAutoCompleteAddress(address)
    }
    logErrorEvent(
      DeliverySearchErrorEventCodes.FailedToGetAddressByProviderAddressId,
      'Failed to get address by  provider addressId when selecting autocomplete result',
      { providerErrorCode: errorCode },
    )
    show([], { errorCode: AddressSearchErrorCodes.UnknownErrorCallingSearchProvider })
  }

  function clearInput() {
    setUserInput(undefined)
    setPredictions([])
  }

  return {
    userInput,
    predictions,
    onInputChange,
    onSelectAddress,
    clearInput,
  }
}
