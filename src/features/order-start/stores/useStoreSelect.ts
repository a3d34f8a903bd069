import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useStoreLookup } from './useStoreLookup'

/**
 * Loads the store that the order is moving to. When that fails, the order is left without a store. Gives nothing
 * when another order has been chosen meanwhile.
 */
export function useStoreSelect() {
  const { dispatch, getState } = useAppStore()
  const { getStore: lookUp, store, loading, error } = useStoreLookup()

  async function getStore(...request: Parameters<typeof lookUp>) {
    const { orderId } = getState().currentOrderDetailsReducer
    const outcome = await lookUp(...request)
    if (getState().currentOrderDetailsReducer.orderId !== orderId) return undefined
    if (outcome?.error) dispatch(rootActions.clearStore())
    return outcome
  }

  return { getStore, store, loading, error }
}
