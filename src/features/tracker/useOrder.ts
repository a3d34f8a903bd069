import type { FetchPolicy } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { orderQuery } from '#/graphql/generated/documents'

export function useOrder() {
  const client = useApolloClient()

  async function fetchOrderAsync(id: string, fetchPolicy: FetchPolicy = 'no-cache') {
    const { data } = await client
      .query({ query: orderQuery, variables: { id }, fetchPolicy })
      .catch((error: unknown) => {
        console.error('[Order] Error fetching order:', error)
        throw error
      })
    return { order: data?.order }
  }

  return { fetchOrderAsync }
}
