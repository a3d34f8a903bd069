import { useEffect } from 'react'
import { useIsRestored } from '#/services/routing/RestoredRoutesContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** Opening a search forgets the address and the pickup point that an earlier one found. The order keeps its store. */
export function useFreshSearch() {
  const dispatch = useAppDispatch()
  // The screen above a restored search may be confirming what it found.
  const isRestored = useIsRestored()

  useEffect(() => {
    if (isRestored) return
    dispatch(rootActions.resetCurrentStore())
    dispatch(rootActions.resetAutoCompleteScenario())
  }, [dispatch, isRestored])
}
