/*
 * Shows a line of text asking for more input, but only while a non-empty text has no predictions
 * and is shorter than the average address length of the country.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '#/packages/ubo-ux'
import { useTranslation } from '../../contexts/AddressFeatureContext'
import { DeliverySearchTranslationKeys } from '../../core/deliverySearchTranslationKeys'
import { useAverageAddressLength } from './useAverageAddressLength'

type Props = { inputValue?: string; predictionsCount: number }

/** Asks the customer to keep typing. */
export function DeliveryAddressSearchHint({ inputValue, predictionsCount }: Props) {
  const { t } = useTranslation('delivery-address')
  const styles = useStyles()
  const averageLength = useAverageAddressLength()
  // With an average of 25, a text of 24 characters without predictions gets the hint and one of 25
  // does not. The hooks stay above this return, because React needs them to run on each render.
  if (predictionsCount > 0 || !inputValue || inputValue.length >= averageLength) return null

  return (
    <View testID="delivery-address-search-hint-error" style={styles.card}>
      <Text style={styles.text}>{t(DeliverySearchTranslationKeys.KeepTypingAddress)}</Text>
    </View>
  )
}

const useStyles = createUseStyles(({ borders, colors, size, text }) => ({
  card: { padding: size[400], borderRadius: borders.radius.xxl, backgroundColor: colors.surface.primary },
  text: { ...text.body.sm.book, color: colors.content.secondary },
}))
