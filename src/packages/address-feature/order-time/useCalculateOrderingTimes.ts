/*
 * Asks the backend to calculate ordering times, for delivery from a geolocation and for pickup
 * from a store number. Both hooks pass their query to one shared helper, which unwraps the answer
 * and logs failures under the error code of their kind. Callers must tell null from undefined in
 * the result.
 */
import {
  calculateDeliveryOrderingTimesQuery,
  calculatePickupOrderingTimesQuery,
} from '#/graphql/generated/documents'
import { useGraphCaller } from '../contexts/AddressFeatureContext'
import type { GeoLocation } from '../core/address'
import type { GraphResult } from '../host/hostServices'
import { useLogErrorEvent } from '../host/useLogErrorEvent'
import type { CalculatedOrderingTimes } from './calculatedOrderingTimes'
import { OrderTimeErrorCodes } from './OrderTimeErrorCodes'

/**
 * `basis` appears only in the message for a request that rejects.
 */
const CALCULATIONS = {
  delivery: { errorCode: OrderTimeErrorCodes.ErrorCalculatingDeliveryOrderingTimes, basis: 'geolocation' },
  pickup: { errorCode: OrderTimeErrorCodes.ErrorCalculatingPickupOrderingTimes, basis: 'store' },
}

/**
 * Gives the function that reads the times out of a request, or logs why there are none.
 * Null is the backend's own answer that no store has any; a failure gives nothing.
 */
function useCalculation(kind: keyof typeof CALCULATIONS) {
  const { logErrorEvent } = useLogErrorEvent()
  const { errorCode, basis } = CALCULATIONS[kind]
  const failure = `Error calling graph to get ${kind} ordering times`

  // Returns undefined so that the rejection handler can give its result straight back as "no
  // times".
  function log(errorMessage: string, thrown?: Error): undefined {
    const errorData = thrown ?? new Error(errorMessage)
    logErrorEvent({ errorCode, errorMessage, errorLocation: 'OrderTime', errorData })
  }

  return <Data>(request: Promise<GraphResult<Data>>, read: (data: Data) => CalculatedOrderingTimes | null) =>
    request.then(
      ({ data, error }) => {
        // Missing data stays undefined, while a null from `read` stays null; callers rely on the
        // difference.
        const times = data && read(data)
        // Both cases are logged, so a null answer without an error has 'undefined' as its reason.
        if (!times) log(`${failure}. Reason: ${error?.reason}`)
        return times
      },
      (thrown) => (thrown instanceof Error ? log(`${failure} by ${basis}.`, thrown) : undefined),
    )
}

export function useCalculateDeliveryOrderingTimes() {
  const { query } = useGraphCaller()
  const timesOf = useCalculation('delivery')

  return {
    fetchDeliveryOrderingTimesAsync: (geolocation: GeoLocation) =>
      timesOf(
        query(calculateDeliveryOrderingTimesQuery, { variables: { geolocation } }),
        (data) => data.calculateDeliveryOrderingTimes,
      ),
  }
}

export function useCalculatePickupOrderingTimes() {
  const { query } = useGraphCaller()
  const timesOf = useCalculation('pickup')

  return {
    // Pickup is calculated for one given store, not for a location.
    fetchPickupOrderingTimesAsync: (storeNo: number) =>
      timesOf(
        query(calculatePickupOrderingTimesQuery, { variables: { storeNo } }),
        (data) => data.calculatePickupOrderingTimes,
      ),
  }
}
