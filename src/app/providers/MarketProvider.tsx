/*
 * Joins the market configuration to the store: when ConfigProvider reports that a market is left,
 * the saved stores and the order history are cleared.
 */
import type { PropsWithChildren } from 'react'
import { ConfigProvider } from '#/services/market/ConfigProvider'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

export function MarketProvider({ children }: PropsWithChildren) {
  const dispatch = useAppDispatch()

  // Store numbers and order ids mean nothing in another market.
  function forgetMarket() {
    dispatch(rootActions.resetSavedStores())
    dispatch(rootActions.clearHistoryOrders())
  }

  return <ConfigProvider onLeaveMarket={forgetMarket}>{children}</ConfigProvider>
}
