/*
 * Shows a price and an energy text side by side, with a bar between them only when both are there,
 * so a lone price has no stray separator.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { StandardText } from '#/components/text/StandardText'
import { colours } from '#/theme/colours'
import { spacing } from '#/theme/standardTheme'

type Props = { price?: string | null; energy?: string | null; containerStyle?: StyleProp<ViewStyle> }

/** Both texts come from the backend ready to show. */
export function PriceAndEnergy({ price, energy, containerStyle }: Props) {
  // Null, undefined and an empty string all count as missing. Rendering nothing keeps an empty row
  // from adding a gap in the parent.
  if (!price && !energy) return null

  return (
    <View testID="price-and-energy" style={[styles.row, containerStyle]}>
      <StandardText testID="price" text={price} weight="semibold" style={styles.text} />
      {!!price && !!energy && <StandardText text="|" style={styles.text} />}
      <StandardText testID="energy" text={energy} style={styles.text} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { columnGap: spacing.small, flexDirection: 'row', flexWrap: 'wrap' },
  text: { color: colours.priceAndEnergyText },
})
