/*
 * Warms the query cache with the swap sets of the voucher slots that the store does not yet mark
 * as cached. Slots that got an answer are reported back to the store, which shortens the missing
 * list.
 */
import { useEffect, useEffectEvent } from 'react'
import { swapSetProductsQuery } from '#/graphql/generated/documents'
import type { ServiceMethod } from '#/ordering/order/orderHeader'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import type { SwapSet } from '#/state/types'

const useSwapSetCache = () => useAppSelector((state) => state.voucherReducer.swapSets)

/** Asks ahead, once, for the swap set of every voucher slot that the basket has held. */
export function useSwapSetProductsPrefetch(
  storeNo?: number,
  serviceMethod?: ServiceMethod,
  orderTime?: string,
) {
  const dispatch = useAppDispatch()
  const missing = useSwapSetCache().filter(({ cached }) => !cached)

  // Reads the store, service method and time of the latest render, though a change in these alone
  // does not start the effect.
  const prefetch = useEffectEvent(() => {
    if (missing.length === 0 || storeNo === undefined || !serviceMethod) return

    const fetched: SwapSet[] = []
    const requests = missing.map(async (slot) => {
      const variables = {
        storeNo,
        serviceMethod,
        orderTime,
        voucherCode: slot.voucherCode,
        itemNo: slot.itemNo,
      }
      const { swapSetProducts } = await fetchQuery(swapSetProductsQuery, variables, 'cache-first')
      if (swapSetProducts) fetched.push(slot)
    })
    // Serves success and failure alike, so one failed slot does not keep the answered ones from
    // being marked. The list is copied because a request still running after a failure can push
    // into it.
    const markFetched = () => dispatch(rootActions.swapSetProductsCached([...fetched]))
    Promise.all(requests).then(markFetched, markFetched)
  })

  // `filter` builds a new array on each render, which would restart the effect each time. The text
  // changes only with the contents.
  const missingKey = JSON.stringify(missing)
  useEffect(() => prefetch(), [missingKey])
}
