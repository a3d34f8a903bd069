import { KivInteractionEventType } from '#/reporting/order-events/kivEventInfo'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { useKivInteractionHandler } from './useKivInteractionHandler'

export function useRestartOrder() {
  const dispatch = useAppDispatch()
  const sendInteraction = useKivInteractionHandler()

  return () => {
    dispatch(rootActions.forgetVouchersForBasket())
    dispatch(rootActions.clearBasket())
    dispatch(rootActions.resetOrderId())
    sendInteraction(KivInteractionEventType.OrderRestarted)
  }
}
