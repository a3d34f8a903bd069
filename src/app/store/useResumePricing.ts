import { useEffect } from 'react'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket, selectIsBasketKnownToSite } from '#/state/selectors/basketSelectors'
import { selectIsOrderStarted } from '#/state/selectors/orderSelectors'

/** An order that was saved between its start or a change and its price would otherwise wait for an answer for ever. */
export function useResumePricing(): void {
  const store = useAppStore()

  useEffect(() => {
    const state = store.getState()
    const lacksFirstPrice = selectIsOrderStarted(state) && !selectIsBasketKnownToSite(state)
    if (lacksFirstPrice || getBasket(state).total === null)
      store.dispatch(rootActions.validateBasket.request())
  }, [store])
}
