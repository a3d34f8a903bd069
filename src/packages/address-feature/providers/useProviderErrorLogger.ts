import isError from 'lodash/isError'
import * as v from 'valibot'
import { useLogger } from '../contexts/AddressFeatureContext'
import type { ProviderErrorLogger } from '../core/addressSearchResult'

/** The library's message for a malformed answer would quote the answer, and with it the customer's address. */
const messageOf = (error: Error) =>
  v.isValiError(error)
    ? `Malformed: ${error.issues.map((issue) => v.getDotPath(issue)).join(', ')}`
    : error.message

export function useProviderErrorLogger(): ProviderErrorLogger {
  const { logEvent } = useLogger()
  return (eventType, error) =>
    logEvent({
      name: 'Flow.AutoCompleteDelivery.Error.AddressSearchProvider',
      // An error's name and message are not enumerable: sent as it is, it would arrive empty.
      data: {
        eventType,
        errorObject: isError(error) ? { name: error.name, message: messageOf(error) } : error,
      },
    })
}
