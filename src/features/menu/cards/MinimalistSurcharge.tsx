/*
 * Draws one line of text: a translated label, then the surcharge in the customer's locale behind a
 * plus sign. The colour tells whether there is anything extra to pay.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, Text } from 'react-native'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import { useLanguage } from '#/services/language/LanguageContext'
import { colours } from '#/theme/colours'
import { textStyle } from '#/theme/typography'

/**
 * A missing amount and an amount of 0 both take the muted colour of an included product.
 */
type Props = { name: string; amount?: number }

/** Stands in for the price on a card that has no button to say what the product costs extra. */
export function MinimalistSurcharge({ name, amount }: Props) {
  const { t } = useTranslation('menu')
  const { locale } = useLanguage()

  return (
    <Text style={styles.line}>
      <Text testID={`${name}.minimalistAdd`}>{t('addMinimalistMenu')}</Text>{' '}
      <Text testID={`${name}.minimalistVoucherPrice`} style={amount ? styles.extra : styles.included}>
        {`+${getFormattedPrice(amount, locale)}`}
      </Text>
    </Text>
  )
}

/**
 * Nested texts inherit the font of the line around them, so the last two styles set a colour only.
 */
const styles = StyleSheet.create({
  line: { ...textStyle(16, 'semibold').text, color: colours.black },
  extra: { color: colours.actionPriority },
  included: { color: colours.placeholderText },
})
