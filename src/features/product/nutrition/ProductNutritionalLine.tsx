/*
 * Shows one nutrient as a translated name and a rounded amount with its unit, or nothing when the
 * value is unknown.
 */
import round from 'lodash/round'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import type { Nutritionals } from '#/ordering/menu/menuRecords'

type Props = { keyName: keyof Nutritionals; value: number | null | undefined; defaultUnit: string }

export function ProductNutritionalLine({ keyName, value, defaultUnit }: Props) {
  const { t } = useTranslation('menu')
  // Catches both null and undefined. A real 0 passes and is shown.
  if (value == null) return null

  // Energy is rounded to a whole number, so 1234.5 becomes 1235. Other values keep at most two
  // decimals: 3.14159 becomes 3.14 and 2.5 stays 2.5.
  const amount = round(value, keyName === 'energyKJ' || keyName === 'energyKcal' ? 0 : 2)

  return (
    <View testID={`nutritional-line-${keyName}`} style={styles.row}>
      <StandardText text={t(keyName)} />
      <StandardText text={`${amount} ${t(`${keyName}-unit`, defaultUnit)}`} weight="bold" />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 8, justifyContent: 'space-between' } })
