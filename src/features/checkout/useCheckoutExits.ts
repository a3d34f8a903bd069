import { useNavigation } from '@react-navigation/native'
import noop from 'lodash/noop'
import { useEffect, useEffectEvent } from 'react'
import { TRACKER_TITLE } from '#/components/breadcrumb/checkoutTitles'
import { useUpsellOffers } from '#/features/basket/place-order/useUpsellOffers'
import { useNavigateToBasket } from '#/features/product/useNavigateToBasket'
import { useNewOrder } from '#/features/tracker/useNewOrder'
import { isOneHourAgo } from '#/ordering/times/isOneHourAgo'
import { closeOneScreen } from '#/services/routing/closeOneScreen'
import { extractQueryParams } from '#/services/routing/extractQueryParams'
import { useDeepLinkListener } from '#/services/routing/useDeepLinkListener'
import { useAppSelector } from '#/state/hooks'
import { isOneDayAgo } from '#/state/isOneDayAgo'
import { selectBasketLoadedAt } from '#/state/selectors/basketSelectors'
import { selectChosenOrderTime } from '#/state/selectors/orderSelectors'
import { useAdyenHandler } from './AdyenContext'
import { backAction, stageOf, type CheckoutProgress } from './checkoutProgress'
import { paymentReturnPath } from './paymentReturn'

/** A link's product, category and voucher codes. */
const MENU_PARAMETERS = ['pc', 'categoryCode', 'vc']

/** Leaves the checkout when its order has gone stale or a link leads to the menu, and gives its way back. */
export function useCheckoutExits(progress: CheckoutProgress): () => void {
  const navigation = useNavigation()
  const { webviewRef } = useAdyenHandler()
  const { handleNewOrder } = useNewOrder()
  const navigateToBasket = useNavigateToBasket()
  const { filterUpsellOfferFromBasket } = useUpsellOffers()

  const orderTime = useAppSelector(selectChosenOrderTime)
  const pricedAt = useAppSelector(selectBasketLoadedAt)
  // An order whose payment is still to be answered for may be placed already, however late it is.
  const mayGiveUp = stageOf(progress) === undefined
  const giveUp = useEffectEvent(handleNewOrder)
  useEffect(() => {
    if (mayGiveUp && (isOneHourAgo(orderTime) || isOneDayAgo(pricedAt))) giveUp()
  }, [mayGiveUp, orderTime, pricedAt])

  // The app's own link handling acts on the codes; we only step aside.
  useDeepLinkListener(({ url }) => {
    if (stageOf(progress) === 'paying' || paymentReturnPath(url)) return
    const parameters = extractQueryParams(url)
    if (!MENU_PARAMETERS.some((name) => name in parameters)) return
    if (progress.title === TRACKER_TITLE) handleNewOrder()
    // To go back would close the profile page that may cover this one, and so sign the customer out.
    else closeOneScreen(navigation)
  })

  const actions = {
    blocked: noop,
    'previous-screen': () => navigation.goBack(),
    'previous-page': () => webviewRef.current?.goBack(),
    'new-order': handleNewOrder,
    basket() {
      // While there are offers left, the screen beneath may be the one that shows them.
      if (filterUpsellOfferFromBasket().length > 0) return navigation.goBack()
      // The basket may be a sheet, which would otherwise open above the checkout.
      navigation.navigate('menuTabNavigator')
      navigateToBasket()
    },
  }
  return actions[backAction(progress)]
}
