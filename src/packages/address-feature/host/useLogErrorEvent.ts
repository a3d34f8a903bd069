import isPlainObject from 'lodash/isPlainObject'
import { useLogger } from '../contexts/AddressFeatureContext'

type ErrorEvent = {
  errorCode: string
  errorMessage: string
  errorLocation: 'AutoCompleteDeliverySearch' | 'AutoCompletePickupSearch' | 'OrderTime'
  /** The fields of a plain record join the event; anything else is left out. */
  errorData?: unknown
}

const isRecord = (value: unknown): value is Record<string, unknown> => isPlainObject(value)

export function useLogErrorEvent() {
  const { logEvent } = useLogger()

  function logErrorEvent({ errorCode, errorMessage, errorLocation, errorData }: ErrorEvent) {
    logEvent({
      // The dashboards know these events by the doubled location.
      name: `${errorLocation}.${errorLocation}.${errorCode}`,
      data: { errorCode, errorMessage, errorLocation, ...(isRecord(errorData) ? errorData : {}) },
    })
  }

  return { logErrorEvent }
}
