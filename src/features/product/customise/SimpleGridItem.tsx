/*
 * Draws one tile of a row of choices as a radio button around whatever component the caller passes
 * in. The item's fields and the selected flag go to that component, and a press hands the whole
 * item back through the callback.
 */
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { getFormattedPrice } from '#/ordering/prices/getFormattedPrice'
import type { PickerElement } from '#/ordering/product/itemData'
import { useLanguage } from '#/services/language/LanguageContext'

export type TileProps = PickerElement & { selected: boolean }

type Props = {
  item: PickerElement
  selected: boolean
  /** In percent of the row. */
  width: number
  renderItem: ComponentType<TileProps>
  onPressItem: (element: PickerElement) => void
  testID: string
}

export function SimpleGridItem({ item, selected, width, renderItem: Tile, onPressItem, testID }: Props) {
  const { locale } = useLanguage()
  const { price } = item
  // A zero or missing price gives no difference, and the accessibility value then falls back to an
  // empty string. The sign is written here and the amount formatted without one, so -50 becomes
  // "-" followed by the format of 50.
  const difference = price && `${price > 0 ? '+' : '-'}${getFormattedPrice(Math.abs(price), locale)}`

  return (
    <View
      testID={`${testID}.container.${item.code}.${selected ? 'selected' : 'unselected'}`}
      style={{ width: `${width}%` }}
    >
      <Touchable
        testID={`${testID}.touchable.${item.code}`}
        role="radio"
        aria-checked={selected}
        aria-label={`Select ${item.name}`}
        accessibilityValue={{ text: difference || '' }}
        onPress={() => onPressItem(item)}
        style={styles.tile}
      >
        <Tile {...item} selected={selected} />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({ tile: { alignItems: 'center', paddingHorizontal: 4, paddingVertical: 8 } })
