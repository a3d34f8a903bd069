/*
 * Wraps a grid of choices in a card that folds away. The caller's mapping function turns the
 * product into the choices and the current pick, so the card itself knows nothing about crusts or
 * sauces. A press goes from the grid to the card, which folds and passes the choice on; the new
 * pick comes back through the product.
 */
import { useState, type ComponentType } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import type { CustomisedItem } from '#/ordering/product/customisedItem'
import type { ItemData, PickerElement } from '#/ordering/product/itemData'
import { SimpleGrid } from './SimpleGrid'
import type { TileProps } from './SimpleGridItem'

type Props = {
  primaryTitle: string
  changableItem: CustomisedItem
  mapMenuItemToItemData: (item: CustomisedItem) => ItemData
  renderItem: ComponentType<TileProps>
  numColumns?: number
  onItemSelected?: (element: PickerElement) => void
  startCollapsed?: boolean
  style?: StyleProp<ViewStyle>
  testID: string
}

/** One choice out of several. The title shows the current pick, and picking folds the card. */
export function CustomisationCard(props: Props) {
  const { primaryTitle, changableItem, mapMenuItemToItemData, renderItem, numColumns = 3 } = props
  const { onItemSelected, startCollapsed = false, style, testID } = props
  // The start setting is read only on the first render. Afterwards the state follows both the
  // customer's toggling and a pick.
  const [expanded, setExpanded] = useState(!startCollapsed)

  const { elements, selected } = mapMenuItemToItemData(changableItem)
  // A product without choices gets no card. The return must stay below the state hook, since hooks
  // have to run on every render.
  if (elements.length === 0) return null

  // Folds even if the customer presses the choice that is already selected, and even without a
  // listener.
  function pick(element: PickerElement) {
    setExpanded(false)
    onItemSelected?.(element)
  }

  return (
    <CollapsableTitledCard
      testID={`${testID}.customization`}
      primaryTitle={primaryTitle}
      secondaryTitle={selected?.name}
      startCollapsed={!expanded}
      onToggleExpanded={setExpanded}
      style={style}
    >
      <SimpleGrid
        testID={`${testID}.customization.touchable`}
        data={elements}
        numColumns={numColumns}
        renderItem={renderItem}
        selectedItem={selected?.code ?? ''}
        onPressItem={pick}
      />
    </CollapsableTitledCard>
  )
}
