import { useTranslation } from 'react-i18next'
import type { StyleProp, ViewStyle } from 'react-native'
import type { getBasketBrief } from '#/state/selectors/basketSelectors'
import { useCheckout } from '../place-order/useCheckout'
import { useViewBasket } from '../place-order/useViewBasket'
import { PlaceOrderButton } from './PlaceOrderButton'

type Props = { basketBrief: ReturnType<typeof getBasketBrief>; style?: StyleProp<ViewStyle>; testID: string }

export function MenuPlaceOrderButton({ basketBrief, style, testID }: Props) {
  const { t } = useTranslation('menu')
  const viewBasket = useViewBasket()
  const { checkout, isAwaitingPrice } = useCheckout()

  return (
    <PlaceOrderButton
      testID={testID}
      text={t('Place Order - Improved Omnibar')}
      items={basketBrief.itemsCount}
      price={basketBrief.total}
      loading={isAwaitingPrice}
      onPressCart={viewBasket}
      onPressPlaceOrder={checkout}
      style={style}
    />
  )
}
