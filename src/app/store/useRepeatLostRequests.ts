import { useEffect } from 'react'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectAwaitsPrice } from '#/state/selectors/basketSelectors'
import { getStoreNumber } from '#/state/selectors/orderSelectors'
import { selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'

/** An order that was saved while its store loaded or its price was awaited would otherwise wait for ever. */
export function useRepeatLostRequests(): void {
  const store = useAppStore()

  useEffect(() => {
    const state = store.getState()
    const storeNo = getStoreNumber(state)
    if (storeNo && !selectSelectedCurrentStore(state))
      store.dispatch(rootActions.alternativeStoreSelected(storeNo))
    if (selectAwaitsPrice(state)) store.dispatch(rootActions.validateBasket.request())
  }, [store])
}
