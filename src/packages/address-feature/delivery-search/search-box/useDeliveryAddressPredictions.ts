import { useEffect, useState } from 'react'
import { useDebouncedCallback } from 'use-debounce'
import { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import { useCustomer } from '../../contexts/AddressCustomerContext'
import { AddressSearchErrorCodes } from '../../core/addressErrorCodes'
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
import { useLatestTurn } from '../useLatestTurn'
import { useAverageAddressLength } from './useAverageAddressLength'
import { useResolvePrediction } from './useResolvePrediction'

type PredictionsProps = Pick<
  DeliverySearch,
  'viewMode' | 'deliveryAddressChange' | 'setCurrentError' | 'setAddressInput'
>

const TYPING_PAUSE_MS = 700

/** Predictions for what the customer types, and the choice of one. */
export function useDeliveryAddressPredictions({
  viewMode,
  deliveryAddressChange,
  setCurrentError,
  setAddressInput,
}: PredictionsProps) {
  const [userInput, setUserInput] = useState<string>()
  const [predictions, setPredictions] = useState<AddressPredictionDisplay[]>([])
  const [predictionsIsLoading, setPredictionsIsLoading] = useState(false)
  const [selectedAddressLoadingKey, setSelectedAddressLoadingKey] = useState<string>()

  const { currentCountryCode } = useCustomer()
  const { isLoaded, getPredictions } = useDeliveryAddressSearchProvider({ viewMode })
  const resolvePrediction = useResolvePrediction(viewMode)
  const averageLength = useAverageAddressLength()
  const reporter = useReportAutoCompleteDelivery()
  const { logErrorEvent } = useDeliverySearchEventLogger()
  const startSearch = useLatestTurn()
  const startChoice = useLatestTurn()

  function show(list: AddressPredictionDisplay[], error?: DeliverySearchError) {
    setPredictions(list)
    setPredictionsIsLoading(false)
    setCurrentError(error)
  }

  async function search(text: string, isLatest: () => boolean) {
    if (!isLatest()) return
    setUserInput(text)
    if (!text) return show([])

    setSelectedAddressLoadingKey(undefined)
    if (currentCountryCode === 'JP' && !PATTERNS.postalCodeJPPartial.test(text)) {
      return show([], { errorCode: AddressSearchErrorCodes.InvalidPostalCodeFormat })
    }

    setPredictionsIsLoading(true)
    const answer = await getPredictions(text)
    if (!isLatest()) return

    const error = getSearchErrors(text, averageLength, answer)
    if (error?.errorCode === AddressSearchErrorCodes.NoPredictionsFound)
      reporter.reportNoSuggestionsFound(text)
    if (error) return show([], error)

    reporter.reportAddressInput(text)
    setAddressInput(text)
    show(answer.data?.map(mapAddressPredictionToAddressPredictionDisplay) ?? [])
  }

  const searchAfterPause = useDebouncedCallback(search, TYPING_PAUSE_MS)
  useEffect(() => () => void startSearch(), [startSearch])

  async function choose(addressId: string) {
    setSelectedAddressLoadingKey(addressId)
    if (!isLoaded) return

    const isLatest = startChoice()
    const { data: address, errorCode } = await resolvePrediction(addressId, predictions)
    if (!isLatest()) return

    if (address) {
      setPredictions([])
      deliveryAddressChange('SelectedAddressFromAutoComplete', address)
      return reporter.reportSelectedAutoCompleteAddress(address)
    }
    logErrorEvent(
      DeliverySearchErrorEventCodes.FailedToGetAddressByProviderAddressId,
      'Failed to get address by  provider addressId when selecting autocomplete result',
      { addressId, providerErrorCode: errorCode },
    )
    setSelectedAddressLoadingKey(undefined)
    show([], { errorCode: AddressSearchErrorCodes.UnknownErrorCallingSearchProvider })
  }

  function clearInput() {
    // Whatever is still waiting, for the pause or for the provider, is no longer the latest.
    startSearch()
    startChoice()
    setUserInput(undefined)
    setPredictions([])
    setPredictionsIsLoading(false)
    setSelectedAddressLoadingKey(undefined)
  }

  return {
    userInput,
    predictions,
    predictionsIsLoading,
    selectedAddressIsLoading: selectedAddressLoadingKey !== undefined,
    selectedAddressLoadingKey,
    onInputChange: (text: string) => void searchAfterPause(text, startSearch()),
    onSelectAddress: (addressId: string) => void (addressId && choose(addressId)),
    clearInput,
  }
}
