/*
 * Shows the translated allergen names, joined by commas, in one row beside a bold label. The names
 * take the remaining width and wrap there, aligned to the right. An empty list still leaves the
 * label.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import type { Allergen } from '#/ordering/menu/menuRecords'

export function ProductAllergensLine({ allergens }: { allergens: readonly Allergen[] }) {
  const { t } = useTranslation('menu')
  // An allergen must show even before its name has been translated.
  const names = allergens.map(({ name }) => t(name, name))

  return (
    <View testID="allergen-line" style={styles.row}>
      <StandardText text={t('AllergiesTitle', 'Allergies')} weight="bold" />
      <StandardText text={names.join(', ')} style={styles.names} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, marginTop: 8 },
  names: { flex: 1, textAlign: 'right' },
})
