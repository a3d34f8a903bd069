import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { swrveEvent } from '#/reporting/senders/swrveEvent'
import { navigate } from '#/services/routing/navigationRef'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getStoreNumber, selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { selectOriginalStore, selectSelectedCurrentStore } from '#/state/selectors/storeSelectors'
import { ASAP } from './planStart'

/** Gives the start itself, at the store that the order holds: its time, the reports, then the menu. */
export function useStartOrderAction() {
  const { dispatch, getState } = useAppStore()
  const { reportInteraction } = useReportInteract()
  const { reportOrderTime } = useReportCheckout()

  /** The header follows a chosen store only once its full record has loaded, which the customer can outrun. */
  function settleOnChosenStore() {
    const chosen = selectSelectedCurrentStore(getState())
    if (!chosen || chosen.storeNo === getStoreNumber(getState())) return
    dispatch(rootActions.selectStore(chosen, false, selectOriginalStore(getState())))
  }

  return function onStartOrderAction(time: string) {
    settleOnChosenStore()
    const orderTime = time === ASAP ? null : time
    dispatch(rootActions.selectOrderTime({ orderTime, surchargeNotes: [] }))

    const { storeNo, serviceMethod } = selectBasketHeaderData(getState()) ?? {}
    void reportInteraction(orderTime ? 'start_order' : 'now')
    void reportOrderTime(storeNo ?? 0, time, [])
    swrveEvent().sendSwrveGenericEvent('customer_has_started_order', {
      serviceMethod,
      storeNo: String(storeNo ?? ''),
      orderTime: time,
    })

    dispatch(rootActions.fetchMenu.request())
    navigate('menuTabNavigator', { screen: 'storeMenu' })
  }
}
