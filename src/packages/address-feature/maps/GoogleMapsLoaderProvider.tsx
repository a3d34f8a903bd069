/*
 * Starts the script load when the country's key is known or changes, and shares isLoaded through
 * context. A missing key and a failed load are logged under different error codes, and neither
 * sets isLoaded, so consumers have to cope with a false that may last.
 */
import { type PropsWithChildren, useState } from 'react'
import { getLoaderInstance } from '#/platform/map-script'
import { AddressSearchErrorCodes } from '../core/addressErrorCodes'
import { useDeepChangeEffect } from '../core/useDeepChangeEffect'
import { useCountryConfig } from '../host/useCountryConfig'
import { useLogErrorEvent } from '../host/useLogErrorEvent'
import { GoogleMapsLoaderContext } from './GoogleMapsLoaderContext'

/** Loads Google's map script into a web host's page. Its children draw whether or not that succeeds. */
export function GoogleMapsLoaderProvider({ children }: PropsWithChildren) {
  const apiKey = useCountryConfig().getConfigValueAsString('GOOGLE_MAPS_API_KEY')
  const { logErrorEvent } = useLogErrorEvent()
  // Set to true by a load and never back, so a later key that fails leaves it true.
  const [isLoaded, setIsLoaded] = useState(false)

  // A rejection can carry a value of another type, so what is not an Error is logged as its
  // string.
  function reportFailure(error: unknown) {
    console.error('Error loading Google Maps API:', error)
    logErrorEvent({
      errorCode: AddressSearchErrorCodes.UnknownErrorCallingSearchProvider,
      errorLocation: 'AutoCompleteDeliverySearch',
      errorMessage: 'Failed to load Google Maps API',
      errorData: { error: error instanceof Error ? error.message : String(error) },
    })
  }

  useDeepChangeEffect(apiKey, () => {
    if (apiKey) {
      getLoaderInstance(apiKey)
        .load()
        .then(() => setIsLoaded(true), reportFailure)
    } else {
      logErrorEvent({
        errorCode: AddressSearchErrorCodes.GoogleApiNotLoaded,
        errorLocation: 'AutoCompleteDeliverySearch',
        errorMessage: 'Google Maps API key not found in country configuration',
      })
    }
  })

  return <GoogleMapsLoaderContext value={{ isLoaded }}>{children}</GoogleMapsLoaderContext>
}
