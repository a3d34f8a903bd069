import isError from 'lodash/isError'
import pick from 'lodash/pick'
import { useLogger } from '../contexts/AddressFeatureContext'
import type { ProviderErrorLogger } from '../core/addressSearchResult'

export function useProviderErrorLogger(): ProviderErrorLogger {
  const { logEvent } = useLogger()
  return (eventType, error) =>
    logEvent({
      name: 'Flow.AutoCompleteDelivery.Error.AddressSearchProvider',
      // An error's name and message are not enumerable: sent as it is, it would arrive empty.
      data: { eventType, errorObject: isError(error) ? pick(error, 'name', 'message') : error },
    })
}
