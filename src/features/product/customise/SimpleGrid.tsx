/*
 * Lays out choices as a radio group in equal columns and marks one of them. The mark is kept here
 * and not taken straight from the prop, so that a press shows before the parent has updated.
 */
import { useState, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PickerElement } from '#/ordering/product/itemData'
import { SimpleGridItem, type TileProps } from './SimpleGridItem'

type Props = {
  data: PickerElement[]
  numColumns: number
  renderItem: ComponentType<TileProps>
  onPressItem: (element: PickerElement) => void
  selectedItem: string
  testID: string
}

export function SimpleGrid({ data, numColumns, renderItem, onPressItem, selectedItem, testID }: Props) {
  // A pressed tile is marked at once, and stays so until the screen names another choice.
  const [marked, setMarked] = useState({ code: selectedItem, selectedItem })
  // Setting state during render replaces the mark before the old one is painted. The condition is
  // false on the rerun, which prevents a loop.
  if (marked.selectedItem !== selectedItem) setMarked({ code: selectedItem, selectedItem })

  function press(element: PickerElement) {
    // Keeps the current prop beside the new code. With A selected, pressing B stores B with A, so
    // the check above stays quiet until the prop changes from A.
    setMarked({ code: element.code, selectedItem })
    onPressItem(element)
  }

  // Tiles are keyed and marked by code, so codes must be unique within one grid. Three columns
  // give each tile a width of 100 / 3, about 33.3.
  return (
    <View testID={`${testID}.simple-grid`} role="radiogroup" style={styles.grid}>
      {data.map((item) => (
        <SimpleGridItem
          key={item.code}
          testID={`${testID}.simple-grid-item`}
          item={item}
          selected={item.code === marked.code}
          width={100 / numColumns}
          renderItem={renderItem}
          onPressItem={press}
        />
      ))}
    </View>
  )
}

/**
 * Wrapping is what turns the single row into several once the columns are full.
 */
const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } })
