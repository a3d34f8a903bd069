import { useEffect } from 'react'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getStoreNumber } from '#/state/selectors/orderSelectors'
import { selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'

/** An order that was saved while its store loaded would otherwise wait for it for ever. */
export function useRepeatLostRequests(): void {
  const store = useAppStore()

  useEffect(() => {
    const state = store.getState()
    const storeNo = getStoreNumber(state)
    if (storeNo && !selectSelectedCurrentStore(state))
      store.dispatch(rootActions.alternativeStoreSelected(storeNo))
  }, [store])
}
