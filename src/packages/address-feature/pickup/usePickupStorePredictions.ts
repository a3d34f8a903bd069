/*
 * Waits for a pause in typing, fetches predictions for the text, and turns the chosen prediction
 * into a place handed on through `pickupStoreChange`. Typing, searching, choosing and dismissing
 * all take a turn from the one `startTurn`, so an answer that arrives after a later action is
 * ignored. Errors go to the caller's `setError`; the text, list and loading flags are held here.
 */
import { useState } from 'react'
import { useDebouncedCallback } from 'use-debounce'
import { useReportAutoCompleteDelivery } from '../analytics/useReportAutoCompleteDelivery'
import type { Address, AddressViewMode } from '../core/address'
import { AddressSearchErrorCodes } from '../core/addressErrorCodes'
import { useLatestTurn } from '../core/useLatestTurn'
import { DeliverySearchErrorEventCodes } from '../delivery-search/deliverySearchErrorCodes'
import { useDeliverySearchEventLogger } from '../delivery-search/useDeliverySearchEventLogger'
import {
  type AddressPredictionDisplay,
  mapAddressPredictionToAddressPredictionDisplay,
} from '../formatting/predictions'
import { getSearchErrors } from '../providers/addressSearchProvider'
import type { PickupPlace, PickupSearchControls } from './pickupSearch'
import { usePickupStoreSearchProvider } from './usePickupStoreSearchProvider'

type Options = Omit<PickupSearchControls, 'setSearchInput'> & { viewMode: AddressViewMode }

const TYPING_PAUSE_MS = 700
/** A shorter text that finds nothing is taken to be unfinished. */
const FINISHED_TEXT_LENGTH = 25

const toPlace = ({ addressProviderDetails, geoLocation }: Address): PickupPlace => ({
  storeProviderDetails: {
    providerStoreId: addressProviderDetails?.providerAddressId ?? '',
    provider: addressProviderDetails?.provider,
    locationSearch: geoLocation,
  },
})

/** Suggests places for what is typed, and turns the chosen one into the search's position. */
export function usePickupStorePredictions({ pickupStoreChange, setError, viewMode }: Options) {
  const provider = usePickupStoreSearchProvider({ viewMode })
  const reporter = useReportAutoCompleteDelivery()
  const { logErrorEvent } = useDeliverySearchEventLogger()
  const [userInput, setUserInput] = useState<string>()
  const [predictions, setPredictions] = useState<AddressPredictionDisplay[]>([])
  const [predictionsIsLoading, setPredictionsIsLoading] = useState(false)
  const [selectedAddressLoadingKey, setSelectedAddressLoadingKey] = useState<string>()
  const startTurn = useLatestTurn()

  async function search(text: string) {
    const isLatest = startTurn()
    setSelectedAddressLoadingKey(undefined)
    setPredictionsIsLoading(true)
    const answer = await provider.getPredictions(text)
    // An overtaken search leaves the loading flag alone: the next search sets it again, and
    // dismissing clears it.
    if (!isLatest()) return

    setPredictionsIsLoading(false)
    const error = getSearchErrors(text, FINISHED_TEXT_LENGTH, answer)
    // An answer without an error passes `undefined`, which clears the earlier message.
    setError(error)
    setPredictions((answer.data ?? []).map(mapAddressPredictionToAddressPredictionDisplay))
    if (!error) reporter.reportAddressInput(text)
    if (error?.errorCode === AddressSearchErrorCodes.NoPredictionsFound)
      reporter.reportNoSuggestionsFound(text)
  }

  const searchAfterPause = useDebouncedCallback(search, TYPING_PAUSE_MS)

  // Stops each stage: the search still waiting for the pause, the answer on its way and the list
  // on show. Without the cancel, a waiting search would later take a fresh turn and bring the list
  // back.
  function dismissPredictions() {
    searchAfterPause.cancel()
    startTurn()
    setPredictions([])
    setPredictionsIsLoading(false)
    setSelectedAddressLoadingKey(undefined)
  }

  function clearInput() {
    dismissPredictions()
    setUserInput(undefined)
    setError(undefined)
  }

  async function onSelectAddress(addressId: string) {
    const { completeAddress } = predictions.find((prediction) => prediction.addressId === addressId) ?? {}
    dismissPredictions()
    // Comes after `dismissPredictions`, which clears this key.
    setSelectedAddressLoadingKey(addressId)
    // Also has to follow `dismissPredictions`, which takes a turn itself and would make an earlier
    // one stale.
    const isLatest = startTurn()
    // A prediction that carries its address needs no second call. If there is neither an address
    // nor a lookup method, `address` is undefined and the error branch below runs.
    const address = completeAddress ?? (await provider.getAddressByAddressId?.(addressId))?.data
    if (!isLatest()) return

    setSelectedAddressLoadingKey(undefined)
    if (address) {
      pickupStoreChange('SelectedAddressFromAutoComplete', toPlace(address))
      reporter.reportSelectedAutoCompleteAddress(address)
    } else {
      logErrorEvent(
        DeliverySearchErrorEventCodes.FailedToGetAddressByProviderAddressId,
        'Failed to get address by  provider addressId when selecting autocomplete result',
      )
      // Outside Taiwan, this code brings up the panel whose button leads to the manual search.
      setError({ errorCode: AddressSearchErrorCodes.UnknownErrorCallingSearchProvider })
    }
  }

  function onInputChange(text: string) {
    // Emptying the box takes effect at once, without the typing pause.
    if (!text) return clearInput()
    // Makes a running search stale at the keystroke, not 700 ms later when the next search begins.
    startTurn()
    setUserInput(text)
    void searchAfterPause(text)
  }

  return {
    userInput,
    predictions,
    predictionsIsLoading,
    selectedAddressIsLoading: selectedAddressLoadingKey !== undefined,
    selectedAddressLoadingKey,
    onInputChange,
    onSelectAddress,
    clearInput,
    dismissPredictions,
  }
}
