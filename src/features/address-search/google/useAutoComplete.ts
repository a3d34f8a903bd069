/*
 * Debounces a provider's predictions, so a burst of typing leads to one request for its last text;
 * blank or disabled input resets the provider instead.
 */
import { useEffect } from 'react'
import { useDebouncedCallback } from 'use-debounce'
import type { GoogleAutoComplete } from './useGoogleAutoComplete'

const TYPING_PAUSE_MS = 500

/** The provider, asking for predictions only once the customer pauses. */
export function useAutoComplete(provider: GoogleAutoComplete) {
  const getPredictions = useDebouncedCallback((input: string, enabled: boolean) => {
    provider.resetError()
    if (input && enabled) void provider.getPredictions(input)
    else provider.reset(input)
  }, TYPING_PAUSE_MS)

  // Cancels a waiting call on unmount, so it cannot fire after the field is gone.
  useEffect(() => () => getPredictions.cancel(), [getPredictions])

  return { ...provider, getPredictions }
}
