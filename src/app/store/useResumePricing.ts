import { useEffect } from 'react'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket } from '#/state/selectors/basketSelectors'

/** A basket that was saved between a change and its price would otherwise wait for an answer for ever. */
export function useResumePricing(): void {
  const store = useAppStore()

  useEffect(() => {
    if (getBasket(store.getState()).total === null) store.dispatch(rootActions.validateBasket.request())
  }, [store])
}
