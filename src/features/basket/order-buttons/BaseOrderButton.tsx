import type { TFunction } from 'i18next'
import { useTranslation } from 'react-i18next'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { ActionButton } from '#/components/buttons/ActionButton'
import { suffixedId } from '#/components/testIds'
import { StandardText } from '#/components/text/StandardText'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { ORDER_PRESS_DEBOUNCE_MS } from './pressDebounce'

type Props = {
  text: string
  items: number
  price?: number
  paymentAllowed: boolean
  loading?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  testID?: string
}

const getItemCount = (items: number, t: TFunction) => t('itemsWithCount', { count: Math.round(items) })

function countAndOptionalPrice(label: string, price: number | undefined, locale: string) {
  return price ? `${label} | ${getFormattedPrice(price, locale)}` : label
}

/** The order bar: what the basket holds and costs on the left, the next step on the right. */
export function BaseOrderButton({
  text,
  items,
  price,
  paymentAllowed,
  loading,
  onPress,
  style,
  testID,
}: Props) {
  const { t } = useTranslation('menu')
  const { locale } = useLanguage()
  const styles = useStyles()
  const contents = countAndOptionalPrice(getItemCount(items, t), price, locale)

  return (
    <ActionButton
      testID={testID}
      text={`${text}, ${contents}`}
      disabled={!paymentAllowed || loading}
      loading={loading}
      debounce={ORDER_PRESS_DEBOUNCE_MS}
      onPress={onPress}
      containerStyle={[styles.button, style]}
    >
      <View testID={suffixedId(testID, '.label-container')} style={styles.labels}>
        <StandardText
          testID={suffixedId(testID, '-label-left')}
          text={contents}
          fontSize={15}
          weight="bold"
          style={styles.label}
        />
        <StandardText
          testID={suffixedId(testID, '-label-right')}
          text={text}
          fontSize={15}
          weight="bold"
          style={styles.label}
        />
      </View>
    </ActionButton>
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }, _props, { largeFonts, fontScale }) => ({
  button: { marginHorizontal: spacing.medium, minHeight: 42 * Math.max(fontScale, 1) },
  labels: {
    alignItems: 'center',
    alignSelf: 'stretch',
    flexDirection: largeFonts ? 'column' : 'row',
    justifyContent: 'space-between',
  },
  label: { color: colours.defaultButton },
}))
