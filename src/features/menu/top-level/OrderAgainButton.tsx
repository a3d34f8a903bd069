import { useTranslation } from 'react-i18next'
import { useNavigateToBasket } from '#/features/product/useNavigateToBasket'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { countFromBasketLines } from '#/state/selectors/basketSelectors'
import { TopMenuButton } from './TopMenuButton'
import { useLastOrder } from './useLastOrder'

/** Shows only while the last order can be placed again as it was. */
export function OrderAgainButton() {
  const { t } = useTranslation('menu')
  const { locale } = useLanguage()
  const dispatch = useAppDispatch()
  const navigateToBasket = useNavigateToBasket()
  const basket = useLastOrder()?.basket
  if (!basket) return null

  return (
    <TopMenuButton
      testID="top-menu-order-again"
      text={t('StoreMenuOrderAgain', 'Order Again')}
      detail={`${countFromBasketLines(basket.lines)} items | ${getFormattedPrice(basket.total, locale)}`}
      onPress={() => {
        dispatch(rootActions.askAgainForVouchers())
        dispatch(rootActions.replaceBasket(basket))
        // The last order was priced under another id, and an answer still on its way would bring the old lines back.
        dispatch(rootActions.validateBasket.request())
        navigateToBasket()
      }}
    />
  )
}
