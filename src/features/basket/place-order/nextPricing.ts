import type { Store } from '@reduxjs/toolkit'
import type { RootState } from '#/state/rootReducer'

/** Called right after a change to the basket: whether its validation priced it. */
export function nextPricing(store: Store<RootState>): Promise<boolean> {
  // A change leaves the error of an earlier validation standing.
  const before = store.getState().basketReducer

  return new Promise((resolve) => {
    const unsubscribe = store.subscribe(() => {
      const { basket, error, loadedAt } = store.getState().basketReducer
      const hasFailed = Boolean(error) && (error !== before.error || loadedAt !== before.loadedAt)
      if (basket.total === null && !hasFailed) return
      unsubscribe()
      resolve(!hasFailed)
    })
  })
}
