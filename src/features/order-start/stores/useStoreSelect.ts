import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useStoreLookup } from './useStoreLookup'

/** Loads the store that the order is moving to. When that fails, the order is left without a store. */
export function useStoreSelect() {
  const dispatch = useAppDispatch()
  const { getStore: lookUp, store, loading, error } = useStoreLookup()

  async function getStore(...request: Parameters<typeof lookUp>) {
    const outcome = await lookUp(...request)
    if (outcome?.error) dispatch(rootActions.clearStore())
    return outcome
  }

  return { getStore, store, loading, error }
}
