/*
 * Asks for the products of one voucher slot and keeps the progress of that question in state. Each
 * call takes a turn, and only the outcome of the latest turn reaches the state and then
 * `onResult`.
 */
import type { GraphQLFormattedError } from 'graphql'
import { useState } from 'react'
import { swapSetProductsQuery } from '#/graphql/generated/documents'
import type { SwapSetProduct } from '#/ordering/menu/menuCategory'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { useLatestTurn } from '#/packages/address-feature/core/useLatestTurn'
import { getGraphQLErrors } from '#/services/backend/backendFailure'
import { fetchQuery } from '#/services/backend/fetchQuery'

type Progress = { loading: boolean; products?: SwapSetProduct[]; errors?: readonly GraphQLFormattedError[] }

/** Asks the backend which products may fill a voucher's slot. `onResult` hears nothing of a failure. */
export function useSwapSetProducts(onResult?: (products: SwapSetProduct[], itemNo: number) => void) {
  const startTurn = useLatestTurn()
  const [progress, setProgress] = useState<Progress>({ loading: false })

  function fetchSwapSetProducts(
    storeNo: number,
    serviceMethod: ServiceMethod,
    voucherCode: string,
    itemNo: number,
    orderTime?: string | null,
  ) {
    const isLatest = startTurn()
    const variables = { storeNo, serviceMethod, voucherCode, itemNo, orderTime: orderTime ?? '' }

    function settle(outcome: Omit<Progress, 'loading'>) {
      // With slot 2 asked and then slot 3, the answer for 2 stops here, whichever arrives first.
      if (!isLatest()) return
      setProgress({ ...outcome, loading: false })
      // An empty list still calls back. A null answer, which becomes undefined below, does not.
      if (outcome.products) onResult?.(outcome.products, itemNo)
    }

    // The previous products stay while loading, but previous errors go. A failure then drops the
    // products as well.
    setProgress(({ products }) => ({ products, loading: true }))
    fetchQuery(swapSetProductsQuery, variables).then(
      ({ swapSetProducts }) => settle({ products: swapSetProducts ?? undefined }),
      (error: unknown) => settle({ errors: getGraphQLErrors(error) }),
    )
  }

  return { ...progress, fetchSwapSetProducts }
}
