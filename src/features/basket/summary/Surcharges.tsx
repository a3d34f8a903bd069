/*
 * Lists surcharges with their prices for both price areas, which differ in text style and in the
 * plus sign. The rows come ready from `toSurchargeRows`, so names are already in the store's words
 * and amounts are above 0.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { useFeatureBool } from '#/services/flags/useFeature'
import { SurchargeExplanation } from '../popup/SurchargeExplanation'
import { useFormatPrice } from '../useFormatPrice'
import type { SurchargeRow } from './priceBreakdown'
import { useSummaryStyles } from './useSummaryStyles'

type Props = { items: SurchargeRow[]; isOrderDetailedSummary?: boolean }

export function Surcharges({ items, isOrderDetailedSummary }: Props) {
  const { t } = useTranslation('basket')
  const styles = useSummaryStyles()
  const formatPrice = useFormatPrice()
  const hasPopups = useFeatureBool('SurchargeDescriptionPopup')
  // Leaves no empty container behind, and comes after the hooks so that their order stays the
  // same.
  if (items.length === 0) return null

  const look = isOrderDetailedSummary ? styles.other : styles.bold
  // The detailed area reads as a sum, so its amounts carry a plus. That fits because free and
  // negative surcharges were filtered out earlier.
  const sign = isOrderDetailedSummary ? '+' : ''

  // The index is the key because a row carries no code and two may share a name. The link needs
  // both the flag and a description; an empty store text has already become undefined.
  return (
    <View testID="Surcharges-Main-Container">
      {items.map(({ name, amount, description }, index) => (
        <View key={index} style={styles.row}>
          <View style={styles.label}>
            <StandardText
              testID="Surcharges-Item-Text"
              text={name}
              maxLines={1}
              style={[look, styles.shrink]}
            />
            {hasPopups && description !== undefined && (
              <SurchargeExplanation
                testID="what-is-this"
                name={name}
                description={description}
                label={t('whatIsThis')}
              >
                <StandardText text={` ${t('whatIsThis')}`} style={styles.link} />
              </SurchargeExplanation>
            )}
          </View>
          <StandardText testID="Surcharges-Item-Text" text={sign + formatPrice(amount)} style={look} />
        </View>
      ))}
    </View>
  )
}
