/*
 * Fetches ordering times through the graph and hands each request to useHeldOrderingTimes, which
 * keeps the result of the latest one.
 */
import { timedOrderSlotsQuery } from '#/graphql/generated/documents'
import { useGraphCaller } from '../contexts/AddressFeatureContext'
import type { ServiceMethod } from '../core/orderRecords'
import { useLogErrorEvent } from '../host/useLogErrorEvent'
import { OrderTimeErrorCodes } from './OrderTimeErrorCodes'
import { useHeldOrderingTimes } from './useHeldOrderingTimes'

const errorCode = OrderTimeErrorCodes.ErrorRetrievingOrderTimes
const FAILURE = 'Error calling graph to get ordering times.'

/** A store's fixed ordering times. Failures are logged and never raised. */
export function useTimedOrder() {
  const { query } = useGraphCaller()
  const { logErrorEvent } = useLogErrorEvent()
  const { load, openingHours, loading, error, hasFailed } = useHeldOrderingTimes<unknown>()

  // Logs the failure and returns it as an answer, so that the promise given to load resolves
  // instead of rejecting.
  function fail(errorMessage: string, errorData: unknown) {
    logErrorEvent({ errorCode, errorMessage, errorLocation: 'OrderTime', errorData })
    return { error: errorData }
  }

  function fetchOrderingTimes(storeNo: number, serviceMethod: ServiceMethod) {
    const variables = { storeNo, serviceMethod }
    const request = query(timedOrderSlotsQuery, { variables }).then(
      (answer) => {
        // An answer from the graph replaces the held times even when it brings none. A thrown
        // request lacks the flag, so times already held for the same store and method stay.
        if (answer.data) return { data: answer.data, replaces: true }
        const message = `${FAILURE} Reason: ${answer.error.reason}`
        return { ...fail(message, { name: errorCode, message }), replaces: true }
      },
      (thrown) => fail(FAILURE, thrown),
    )
    return load(variables, request)
  }

  return { fetchOrderingTimes, openingHours, loading, error, hasFailed }
}
