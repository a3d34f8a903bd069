import type { FetchPolicy } from '@apollo/client'
import { orderQuery } from '#/graphql/generated/documents'
import { fetchQuery } from '#/services/backend/fetchQuery'

export function useOrder() {
  const fetchOrderAsync = (id: string, fetchPolicy?: FetchPolicy) =>
    fetchQuery(orderQuery, { id }, fetchPolicy).catch((error: unknown) => {
      console.error('[Order] Error fetching order:', error)
      throw error
    })

  return { fetchOrderAsync }
}
