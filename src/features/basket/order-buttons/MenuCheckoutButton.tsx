import { useTranslation } from 'react-i18next'
import type { StyleProp, ViewStyle } from 'react-native'
import type { getBasketBrief } from '#/state/selectors/basketSelectors'
import { useViewBasket } from '../place-order/useViewBasket'
import { BaseOrderButton } from './BaseOrderButton'

type Props = { basketBrief: ReturnType<typeof getBasketBrief>; style?: StyleProp<ViewStyle>; testID: string }

export function MenuCheckoutButton({ basketBrief, style, testID }: Props) {
  const { t } = useTranslation('menu')
  const handleCheckoutButtonPressed = useViewBasket()

  return (
    <BaseOrderButton
      testID={testID}
      text={t('OrderButtonViewBasket', 'View Basket')}
      items={basketBrief.itemsCount}
      price={basketBrief.total}
      paymentAllowed
      onPress={handleCheckoutButtonPressed}
      style={style}
    />
  )
}
