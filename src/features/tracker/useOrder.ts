import type { FetchPolicy } from '@apollo/client'
import { orderQuery } from '#/graphql/generated/documents'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { errorMessage } from '#/services/errors/errorMessage'

export function useOrder() {
  const fetchOrderAsync = (id: string, fetchPolicy?: FetchPolicy) =>
    fetchQuery(orderQuery, { id }, fetchPolicy).catch((error: unknown) => {
      // Telemetry listens to the console, and the error itself can hold the customer's part of the answer.
      console.error('[Order] Error fetching order:', errorMessage(error))
      throw error
    })

  return { fetchOrderAsync }
}
