/*
 * Reads a brief of the basket from the store and passes it to one of two buttons, for placing the
 * order or for checkout. A feature flag picks the button.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { MenuCheckoutButton } from '#/features/basket/order-buttons/MenuCheckoutButton'
import { MenuPlaceOrderButton } from '#/features/basket/order-buttons/MenuPlaceOrderButton'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { getBasketBrief } from '#/state/selectors/basketSelectors'

/**
 * `scene` only forms the test id: "offers-scene" gives "offers-scene-checkout.button" or
 * "offers-scene-place-order.button".
 */
type Props = { scene: 'menu-scene' | 'offers-scene'; style?: StyleProp<ViewStyle> }

/** The basket's count and total with the way onward, in the form that the flag chooses. */
export function OrderBar({ scene, style }: Props) {
  const basketBrief = useAppSelector(getBasketBrief)
  const canPlaceOrder = useFeatureBool('EnableMenuPlaceOrderAndShoppingCartButtons')

  return canPlaceOrder ? (
    <MenuPlaceOrderButton testID={`${scene}-place-order.button`} basketBrief={basketBrief} style={style} />
  ) : (
    <MenuCheckoutButton testID={`${scene}-checkout.button`} basketBrief={basketBrief} style={style} />
  )
}
