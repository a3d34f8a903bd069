/*
 * Lays out one line of a price area, with a label that may shrink and an amount that keeps its
 * width.
 */
import { View, type StyleProp, type TextStyle } from 'react-native'
import { Spinner } from '#/components/notices/Spinner'
import { StandardText } from '#/components/text/StandardText'
import { useSummaryStyles } from './useSummaryStyles'

type Props = {
  label: string
  /** A spinner stands in while there is none. */
  amount: string | null
  textStyle: StyleProp<TextStyle>
  /**
   * Comes after `textStyle`, so it wins for the amount and leaves the label alone.
   */
  amountStyle?: StyleProp<TextStyle>
  testIDs: { row?: string; label: string; amount: string }
}

export function AmountRow({ label, amount, textStyle, amountStyle, testIDs }: Props) {
  const styles = useSummaryStyles()

  // An empty amount shows the spinner too, so a caller with nothing to show must leave out the
  // whole row.
  return (
    <View testID={testIDs.row} style={styles.row}>
      <StandardText testID={testIDs.label} text={label} style={[textStyle, styles.shrink]} />
      {amount ? (
        <StandardText testID={testIDs.amount} text={amount} style={[textStyle, amountStyle]} />
      ) : (
        <Spinner testID="total-order-details-loading" />
      )}
    </View>
  )
}
