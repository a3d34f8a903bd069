import { useEffect, useEffectEvent, useRef } from 'react'
import { followNavigation } from '#/services/routing/followNavigation'
import { navigationRef } from '#/services/routing/navigationRef'
import { checkoutRoute, paymentStage } from '#/services/routing/paymentStage'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import type { RootState } from '#/state/rootReducer'
import { getBasket, selectAwaitsPrice, selectBasketLoadedAt } from '#/state/selectors/basketSelectors'
import { selectCustomerId } from '#/state/selectors/customerSelectors'

/** A menu and a price that are asked for together arrive within minutes of each other. */
const LONGEST_WAIT_MS = 5 * 60_000

/** In either direction: the device's clock may have been set meanwhile. */
function isPriceFromEarlierMenu(state: RootState): boolean {
  const { loadedAtTimeStamp: menuLoadedAt = NaN } = state.menuReducer
  const pricedAt = Date.parse(selectBasketLoadedAt(state) ?? '')
  return getBasket(state).total !== null && Math.abs(menuLoadedAt - pricedAt) > LONGEST_WAIT_MS
}

/**
 * A basket is priced anew when its lines or details change, which `validateBasketEpic` sees to, and when its customer
 * or its menu does, which is seen to here. An open checkout has told the customer what they pay, so beneath it the
 * price stays until they leave, unless they sign in there.
 */
export function useRepricing(): void {
  const store = useAppStore()
  const customerId = useAppSelector(selectCustomerId)
  const menuLoadedAt = useAppSelector((state) => state.menuReducer.loadedAtTimeStamp)
  const last = useRef({ customerId, menuLoadedAt })
  // The answer that was awaited when the app was closed has reached nobody.
  const isDue = useRef(selectAwaitsPrice(store.getState()))

  const priceIfDue = useEffectEvent((hasSignedIn = false) => {
    // Whether a launch has restored a checkout shows once the navigation is ready.
    if (!isDue.current || !navigationRef.isReady()) return
    if (checkoutRoute() && (!hasSignedIn || paymentStage() === 'paying')) return
    isDue.current = false

    const state = store.getState()
    if (getBasket(state).lines.length > 0 || selectAwaitsPrice(state))
      store.dispatch(rootActions.validateBasket.request())
  })

  const followChange = useEffectEvent(() => {
    const hasNewCustomer = customerId !== last.current.customerId
    const hasNewMenu = menuLoadedAt !== last.current.menuLoadedAt
    last.current = { customerId, menuLoadedAt }

    if (hasNewCustomer || (hasNewMenu && isPriceFromEarlierMenu(store.getState()))) isDue.current = true
    priceIfDue(hasNewCustomer && customerId !== undefined)
  })

  useEffect(() => followChange(), [customerId, menuLoadedAt])
  useEffect(() => followNavigation(() => priceIfDue()), [])
}
