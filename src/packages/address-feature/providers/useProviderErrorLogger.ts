import { useLogger } from '../contexts/AddressFeatureContext'
import type { ProviderErrorLogger } from '../core/addressSearchResult'

export function useProviderErrorLogger(): ProviderErrorLogger {
  const { logEvent } = useLogger()
  return (eventType, errorObject) =>
    logEvent({
      name: 'Flow.AutoCompleteDelivery.Error.AddressSearchProvider',
      data: { eventType, errorObject },
    })
}
