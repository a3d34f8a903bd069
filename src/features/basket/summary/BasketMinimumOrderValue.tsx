/*
 * Shows the basket's minimum order value as a row of label and price, if the feature is switched
 * on.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import type { Basket } from '#/ordering/basket/basketRecords'
import { useFeatureBool } from '#/services/flags/useFeature'
import { StandardTextMedium } from '../lines/StandardTextMedium'
import { useFormatPrice } from '../useFormatPrice'
import { useSummaryStyles } from './useSummaryStyles'

/** Only informs: the place-order gate enforces the minimum. */
export function BasketMinimumOrderValue({ basketData: { minimumPrice } }: { basketData: Basket }) {
  const { t } = useTranslation('menu')
  const styles = useSummaryStyles()
  const formatPrice = useFormatPrice()
  const isShown = useFeatureBool('ShowMinimumOrderValue')
  // A minimum of 0 is treated like a missing one. The return stands after the hooks, which must
  // run on every render.
  if (!isShown || !minimumPrice) return null

  // `accessible` joins both texts into one element, so a screen reader reads label and price
  // together.
  return (
    <View testID="tmp" accessible style={styles.row}>
      <StandardText testID="test" text={t('Minimum order amount')} fontSize={13} style={styles.shrink} />
      <StandardTextMedium testID="test" text={formatPrice(minimumPrice)} />
    </View>
  )
}
