import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useFeatures } from '../../contexts/AddressFeatureContext'

const SHORT_INPUT_LENGTH = 4
const WAIT_MS = 1000

/** Whether to show the fallback button: for any longer text or, by flag, a moment after one had no results. */
export function useOffersFallbackSearch(input: string | undefined, predictions: readonly unknown[]): boolean {
  const { featureEnabled } = useFeatures()
  const [onlyWithoutResults] = featureEnabled('DeliveryAddressSearch-ShowFallbackSearchWhenNoResults')
  const [offeredFor, setOfferedFor] = useState<{ input: typeof input; predictions: typeof predictions }>()
  const timers = useRef<ReturnType<typeof setTimeout>[]>([])
  const isLongEnough = (input ?? '').length > SHORT_INPUT_LENGTH

  const offer = useEffectEvent(() => setOfferedFor({ input, predictions }))
  useEffect(() => {
    // Predictions that arrive during the wait do not call the offer off; only a change after it does.
    if (onlyWithoutResults && isLongEnough && predictions.length === 0)
      timers.current.push(setTimeout(() => offer(), WAIT_MS))
  }, [onlyWithoutResults, isLongEnough, input, predictions])

  useEffect(() => {
    const started = timers.current
    return () => started.forEach((timer) => clearTimeout(timer))
  }, [])

  const isOffered = offeredFor?.predictions === predictions && offeredFor.input === input
  return isLongEnough && (!onlyWithoutResults || isOffered)
}
