/*
 * Draws one item of an offer as a row of picture, texts and checkbox. Whether it is ticked is
 * decided by the parent, and only the checkbox reacts to a press, reporting the item's id. The
 * group label carries the item's name.
 */
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { Checkbox } from '#/components/inputs/Checkbox'
import { StandardText } from '#/components/text/StandardText'
import { spacing } from '#/theme/standardTheme'
import { PriceAndEnergy } from './PriceAndEnergy'

type Props = {
  itemId: string
  name: string
  price?: string | null
  energy?: string | null
  /**
   * Left out when the item has no picture; the image keeps its fixed square all the same, so the
   * texts of all rows start at the same place.
   */
  imageUrl?: string
  selected: boolean
  onPress: (itemId: string) => void
}

export function OfferItemSelection({ itemId, name, price, energy, imageUrl, selected, onPress }: Props) {
  return (
    <View testID="offer-selection-container" role="group" aria-label={name} style={styles.row}>
      <Image
        accessible
        accessibilityLabel="offer item image"
        source={imageUrl}
        contentFit="cover"
        style={styles.image}
      />
      <View style={styles.texts}>
        <StandardText text={name} fontSize={16} weight="semibold" />
        <PriceAndEnergy price={price} energy={energy} />
      </View>
      <View style={styles.choice}>
        <Checkbox
          testID={`offer-item-checkbox-${itemId}`}
          about={name}
          selected={selected}
          onSelect={() => onPress(itemId)}
        />
      </View>
    </View>
  )
}

/**
 * The texts take the width left between the image and the 40 wide choice column, which keeps the
 * checkboxes in line however long a name is.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.large },
  image: { borderRadius: 8, height: 90, width: 90 },
  texts: { flex: 1, gap: spacing.extraSmall },
  choice: { alignItems: 'center', width: 40 },
})
