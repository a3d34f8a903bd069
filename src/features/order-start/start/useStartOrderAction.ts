import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { swrveEvent } from '#/reporting/senders/swrveEvent'
import { navigate } from '#/services/routing/navigationRef'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { ASAP } from './planStart'

/** Gives the start itself, at the store that the order holds: its time, the reports, then the menu. */
export function useStartOrderAction() {
  const { dispatch, getState } = useAppStore()
  const { reportInteraction } = useReportInteract()
  const { reportOrderTime } = useReportCheckout()

  return function onStartOrderAction(time: string) {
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
