import { useLogErrorEvent } from '../host/useLogErrorEvent'

export function useDeliverySearchEventLogger() {
  const { logErrorEvent } = useLogErrorEvent()

  return {
    logErrorEvent: (errorCode: string, errorMessage: string, errorData?: unknown) =>
      logErrorEvent({ errorCode, errorMessage, errorLocation: 'AutoCompleteDeliverySearch', errorData }),
  }
}
