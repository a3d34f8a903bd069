import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { scheduleTypeSelector } from '#/state/selectors/orderSelectors'

/** Gives an order for now the current time. A chosen time is left alone. */
export function useStampOrderTime() {
  const store = useAppStore()

  return function stampOrderTime() {
    if (scheduleTypeSelector(store.getState()) !== 'NOW') return
    store.dispatch(rootActions.setOrderTime({ orderTime: new Date().toISOString() }))
  }
}
