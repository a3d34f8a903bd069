import type { Store } from '@reduxjs/toolkit'
import type { RootState } from '#/state/rootReducer'

/** Resolves once the state passes the test, or the wait is called off. */
export function whenState(
  store: Store<RootState>,
  isReached: (state: RootState) => boolean,
  signal: AbortSignal,
): Promise<void> {
  return new Promise((resolve) => {
    const unsubscribe = store.subscribe(check)
    signal.addEventListener('abort', check)
    check()

    function check() {
      if (!signal.aborted && !isReached(store.getState())) return
      unsubscribe()
      signal.removeEventListener('abort', check)
      resolve()
    }
  })
}
