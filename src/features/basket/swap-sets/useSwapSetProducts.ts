import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { swapSetProductsQuery } from '#/graphql/generated/documents'
import type { SwapSetProduct } from '#/ordering/menu/menuCategory'
import type { ServiceMethod } from '#/ordering/order/orderHeader'

/**
 * Asks the backend which products may fill a voucher's slot. `onResult` hears the answer to the latest
 * question, even if the caller has gone by then, and hears nothing of a failure.
 */
export function useSwapSetProducts(onResult: (products: SwapSetProduct[], itemNo: number) => void) {
  const client = useApolloClient()
  const latestRequest = useRef(0)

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

    void client
      .query({ query: swapSetProductsQuery, variables, fetchPolicy: 'no-cache' })
      .catch(() => undefined)
      .then((answer) => {
        const products = answer?.data?.swapSetProducts
        if (products && request === latestRequest.current) onResult(products, itemNo)
      })
  }

  return { fetchSwapSetProducts }
}
