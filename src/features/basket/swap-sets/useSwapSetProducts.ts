import { useApolloClient } from '@apollo/client/react'
import type { GraphQLFormattedError } from 'graphql'
import { useRef, useState } from 'react'
import { swapSetProductsQuery } from '#/graphql/generated/documents'
import type { SwapSetProduct } from '#/ordering/menu/menuCategory'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { getGraphQLErrors } from '#/services/backend/backendFailure'

type Progress = { loading: boolean; products?: SwapSetProduct[]; errors?: readonly GraphQLFormattedError[] }

/**
 * Asks the backend which products may fill a voucher's slot. `onResult` hears the answer to the latest
 * question, even if the caller has gone by then, and hears nothing of a failure.
 */
export function useSwapSetProducts(onResult?: (products: SwapSetProduct[], itemNo: number) => void) {
  const client = useApolloClient()
  const latestRequest = useRef(0)
  const [progress, setProgress] = useState<Progress>({ loading: false })

  function fetchSwapSetProducts(
    storeNo: number,
    serviceMethod: ServiceMethod,
    voucherCode: string,
    itemNo: number,
    orderTime?: string | null,
  ) {
    const request = latestRequest.current + 1
    latestRequest.current = request
    const variables = { storeNo, serviceMethod, voucherCode, itemNo, orderTime: orderTime ?? '' }

    function settle(outcome: Omit<Progress, 'loading'>) {
      if (request !== latestRequest.current) return
      setProgress({ ...outcome, loading: false })
      if (outcome.products) onResult?.(outcome.products, itemNo)
    }

    setProgress(({ products }) => ({ products, loading: true }))
    client.query({ query: swapSetProductsQuery, variables, fetchPolicy: 'no-cache' }).then(
      ({ data }) => settle({ products: data?.swapSetProducts ?? undefined }),
      (error: unknown) => settle({ errors: getGraphQLErrors(error) }),
    )
  }

  return { ...progress, fetchSwapSetProducts }
}
