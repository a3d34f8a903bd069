import type { Store } from '@reduxjs/toolkit'
import type { RootState } from '#/state/rootReducer'

/** Called right after a change to the basket: whether its validation priced it. */
export function nextPricing(store: Store<RootState>): Promise<boolean> {
  return new Promise((resolve) => {
    const unsubscribe = store.subscribe(() => {
      const { basket, error } = store.getState().basketReducer
      if (basket.total === null && !error) return
      unsubscribe()
      resolve(!error)
    })
  })
}
