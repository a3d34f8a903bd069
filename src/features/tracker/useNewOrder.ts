import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { handleWebErrorMessage } from '#/ordering/order/handleWebErrorMessage'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/**
 * The two ways in which the checkout and the tracker end: by choice, and by the page giving up. The current order
 * ends with them, unless it was begun after the one that they show.
 */
export function useNewOrder({ endsCurrentOrder = true } = {}) {
  const { t } = useTranslation(['checkout', 'translation', 'tracker'], { useSuspense: false })
  const navigation = useNavigation()
  const dispatch = useAppDispatch()

  function handleNewOrder() {
    if (endsCurrentOrder) dispatch(rootActions.restartOrder())
    navigation.navigate('home')
  }

  /** Gives whether the message was one of the page's fatal errors. */
  function handleOrderError(message: string, title?: string): boolean {
    if (!handleWebErrorMessage(message, t, title)) return false
    dispatch(rootActions.clearHistoryOrders())
    handleNewOrder()
    return true
  }

  return { handleNewOrder, handleOrderError }
}
