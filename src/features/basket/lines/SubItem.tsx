import { View } from 'react-native'
import { suffixedId } from '#/components/testIds'
import { StandardTextMedium } from './StandardTextMedium'
import { useBasketLineStyles } from './useBasketLineStyles'

type Props = {
  label: string
  text?: string | null
  price?: string | null
  priceTestID?: string
  rowTestID?: string
  testID?: string
}

/** One detail of a line: "Crust  Stuffed  $3.50". */
export function SubItem({ label, text, price, priceTestID, rowTestID, testID }: Props) {
  const styles = useBasketLineStyles()

  return (
    <View testID={rowTestID ?? testID} style={styles.spread}>
      <View style={styles.flexRow}>
        <StandardTextMedium testID={suffixedId(testID ?? priceTestID, '.label')} text={label} />
        <StandardTextMedium
          testID={suffixedId(testID, '.description')}
          text={text}
          weight="light"
          style={styles.description}
        />
      </View>
      <StandardTextMedium testID={priceTestID} text={price} weight="bold" />
    </View>
  )
}
