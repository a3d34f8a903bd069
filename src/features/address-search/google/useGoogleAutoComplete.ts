/*
 * Holds the state of one address search: the predictions for a text, the address behind a chosen
 * line, and the spinner and error that go with them. A text passes through getPredictions into the
 * list; a chosen line passes through getAddress, which fetches, maps and validates it before
 * storing the address. One abort controller is shared, so a new text, a reset, a lookup or an
 * unmount abandons the open predictions request. Callers must also pass the text to setInput,
 * since outcome is shown only while the two are equal.
 */
import noop from 'lodash/noop'
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { AddressLine, DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { ERROR_NO_CLOSEST_GEO_CODED_LOCATION } from '#/packages/address-feature/core/searchErrorTexts'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { mapGoogleGeoToDeliveryAddressRequest } from './deliveryAddressRequests'
import { fetchGeocoderResults } from './fetchGeocoderResults'
import { fetchGooglePredictions } from './googleRequests'
import { getConfigTypes, mapGooglePredictionsToAddressLines } from './predictions'
import { useGoogleCaller } from './useGoogleCaller'
import { validateGoogleAddressComponent, type ComponentValidation } from './validateGoogleAddressComponent'

export type GoogleAutoComplete = ReturnType<typeof useGoogleAutoComplete>
export type PredictionsOutcome = 'answered' | 'failed'

/** A quicker answer replaces the list without a spinner flashing in between. */
const SPINNER_DELAY_MS = 500
const BLANK_RESET_DELAY_MS = 10

/** One search field's dialogue with Google: predictions for a text, and the address behind a line. */
export function useGoogleAutoComplete(serviceMethod: ServiceMethod) {
  const { t } = useTranslation('delivery-address')
  const caller = useGoogleCaller()
  const { GOOGLE_PLACES_PICKUP_TYPES, GOOGLE_PLACES_DELIVERY_TYPES } = useCountryConfig()
  const skipsValidation = useFeatureBool('AutoCompleteDeliveryAddressSkipGoogleValidation')
  const { reportAutoCompleteUsage } = useReportCheckout()

  const [input, setInput] = useState('')
  const [predictions, setPredictions] = useState<AddressLine[]>()
  /** The text of the latest request that has ended, and how it did. */
  const [asked, setAsked] = useState<{ text: string; outcome: PredictionsOutcome }>()
  const [address, setAddress] = useState<DeliveryAddressRequest>()
  const [isLoading, setIsLoading] = useState(false)
  const [error, setError] = useState<ComponentValidation>()

  // Kept in a ref because replacing it must not render, and because the unmount cleanup has to
  // reach the latest controller, not the first.
  const inFlight = useRef<AbortController>(undefined)
  useEffect(() => () => inFlight.current?.abort(), [])

  // Aborts before clearing, so an answer on its way cannot refill the list. The address found
  // earlier is kept.
  function reset(text = '') {
    inFlight.current?.abort()
    setPredictions(undefined)
    setAsked(undefined)
    setInput(text)
    setIsLoading(false)
    setError(undefined)
  }

  async function getPredictions(text?: string) {
    inFlight.current?.abort()
    inFlight.current = new AbortController()
    const { signal } = inFlight.current

    // Blank text sends no request, yet the abort above has already dropped the previous one.
    if (!text?.trim()) {
      setTimeout(() => reset(text), BLANK_RESET_DELAY_MS)
      return
    }

    const setting = serviceMethod === 'Pickup' ? GOOGLE_PLACES_PICKUP_TYPES : GOOGLE_PLACES_DELIVERY_TYPES
    const spinner = setTimeout(() => setIsLoading(true), SPINNER_DELAY_MS)
    setAsked(undefined)
    // After a failure the list stays as it is: the next keystroke asks again.
    const request = { ...caller, input: text, types: getConfigTypes(setting) }
    // A failed or aborted request becomes undefined here, so the lines below tell the two apart by
    // the signal.
    const answer = await fetchGooglePredictions(request, signal).catch(noop)
    // The timer must be cleared before the abort check, or a replaced request could still switch
    // the spinner on later.
    clearTimeout(spinner)
    // From here the state belongs to whatever replaced this request, so not even isLoading may be
    // touched.
    if (signal.aborted) return
    setIsLoading(false)
    setAsked({ text, outcome: answer ? 'answered' : 'failed' })
    // An answer without predictions does clear the list, because the mapper gives undefined for
    // it; a failure leaves it.
    if (answer) setPredictions(mapGooglePredictionsToAddressLines(answer, caller.language))
  }

  function validateDeliveryAddressRequest({ addressComponents }: DeliveryAddressRequest): boolean {
    const validation = validateGoogleAddressComponent(t, addressComponents, caller.country)
    if (!validation.isValid) setError(validation)
    return validation.isValid
  }

  /** Never rejects. Gives the address only when it is accepted, and still wanted by then. */
  async function getAddress(
    line: AddressLine,
    validate = true,
    isWanted = () => true,
  ): Promise<DeliveryAddressRequest | undefined> {
    // The customer has chosen a line, so predictions still on their way must not change the list.
    inFlight.current?.abort()
    setIsLoading(true)
    const results = await fetchGeocoderResults(line, caller).catch(noop)
    setIsLoading(false)
    // A failed lookup and one no longer wanted both end without an error. An empty list goes on,
    // since it is a real answer, and is reported below.
    if (!results || !isWanted()) return undefined

    const request = mapGoogleGeoToDeliveryAddressRequest(results, line, caller.country)
    if (!request) {
      setError({ isValid: false, reason: ERROR_NO_CLOSEST_GEO_CODED_LOCATION })
      return undefined
    }
    // A refusal leaves its reason in error and the stored address unchanged. Either the caller or
    // the feature flag can skip the check.
    if (validate && !skipsValidation && !validateDeliveryAddressRequest(request)) return undefined

    reportAutoCompleteUsage('address found')
    setAddress(request)
    return request
  }

  return {
    input,
    predictions,
    /** Nothing while the text in the field has not been asked for, or has no answer yet. */
    outcome: asked?.text === input ? asked.outcome : undefined,
    address,
    isLoading,
    error,
    setInput,
    getPredictions,
    getAddress,
    validateDeliveryAddressRequest,
    reset,
    // Clears the error alone, leaving the list and any open request as they are, unlike reset.
    resetError: () => setError(undefined),
    resetPredictions: () => setPredictions(undefined),
  }
}
