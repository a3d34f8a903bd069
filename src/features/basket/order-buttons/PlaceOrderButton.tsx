import { useTranslation } from 'react-i18next'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { StandardText } from '#/components/text/StandardText'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'
import { colours } from '#/theme/colours'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { CountBadge } from './CountBadge'
import { ORDER_PRESS_DEBOUNCE_MS } from './pressDebounce'

type Props = {
  text: string
  items: number
  price?: number
  loading: boolean
  onPressCart?: () => void
  onPressPlaceOrder?: () => void
  style?: StyleProp<ViewStyle>
  testID: string
}

/** The two-button order bar: the basket at the left, the way to payment at the right. */
export function PlaceOrderButton({
  text,
  items,
  price,
  loading,
  onPressCart,
  onPressPlaceOrder,
  style,
  testID,
}: Props) {
  const { t } = useTranslation('menu')
  const { locale } = useLanguage()
  const styles = useStyles()
  const amount = getFormattedPrice(price, locale)

  return (
    <View testID={testID} style={[styles.bar, style]}>
      <ActionButton
        testID={`${testID}.cart-button`}
        text={[t('Basket', 'Basket'), t('itemsWithCount', { count: items }), amount].join(', ')}
        debounce={ORDER_PRESS_DEBOUNCE_MS}
        onPress={onPressCart}
        containerStyle={[styles.button, styles.cartButton]}
      >
        <StaticSvgIcon name="cart" fill={colours.white} isUnstyled />
        <CountBadge count={items} />
        <View style={styles.divider} />
        <StandardText testID={`${testID}-total-amount`} text={amount} weight="bold" style={styles.label} />
      </ActionButton>
      <ActionButton
        testID={`${testID}.place-order-button`}
        text={text}
        disabled={items === 0 || loading}
        loading={loading}
        debounce={ORDER_PRESS_DEBOUNCE_MS}
        onPress={onPressPlaceOrder}
        containerStyle={styles.button}
      >
        <StandardText testID={`${testID}-place-order-label`} text={text} weight="bold" style={styles.label} />
        <StaticSvgIcon
          name="chevron"
          direction="right"
          fill={colours.white}
          width={8}
          height={12}
          opacity={1}
          isUnstyled
        />
      </ActionButton>
    </View>
  )
}

const useStyles = createUseThemedStyles(({ spacing }, _props, { fontScale }) => ({
  bar: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: spacing.medium, zIndex: 1 },
  button: {
    flexDirection: 'row',
    gap: spacing.medium,
    height: 50 * Math.max(fontScale, 1),
    paddingHorizontal: spacing.medium,
    width: '49%',
  },
  cartButton: { backgroundColor: colours.vantarosSlate },
  divider: { backgroundColor: colours.white, height: 24, opacity: 0.4, width: 1 },
  label: { color: colours.white, flexShrink: 1 },
}))
