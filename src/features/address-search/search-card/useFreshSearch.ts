import { useEffect } from 'react'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** Opening a search forgets the store and the address that an earlier one found. */
export function useFreshSearch() {
  const dispatch = useAppDispatch()

  useEffect(() => {
    dispatch(rootActions.resetCurrentStore())
    dispatch(rootActions.resetAutoCompleteScenario())
  }, [dispatch])
}
