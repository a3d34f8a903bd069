import { useEffect } from 'react'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getStoreNumber } from '#/state/selectors/orderSelectors'
import { selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'

/** The store of an order that was saved while it was loading would otherwise be waited for, for ever. */
export function useResumeStoreLoad(): void {
  const store = useAppStore()

  useEffect(() => {
    const state = store.getState()
    const storeNo = getStoreNumber(state)
    if (storeNo && !selectSelectedCurrentStore(state))
      store.dispatch(rootActions.alternativeStoreSelected(storeNo))
  }, [store])
}
