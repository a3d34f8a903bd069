/*
 * Lists the add-ons as cards to tick and keeps which ones are ticked. A tap flips one entry in the
 * state, and an effect then builds a basket line for each ticked entry and hands the whole list to
 * the parent. The parent also gets an empty list on mount, before any tap.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import type { BasketLine } from '#/ordering/basket/basketRecords'
import type { CustomisedItem } from '#/ordering/product/customisedItem'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useToppingChanges } from '../draft/useToppingChanges'
import { buildOfferLine } from '../order/buildOfferLine'
import { ComboUpsellProductCard } from './ComboUpsellProductCard'
import type { ComboItem } from './useComboUpsellItems'

type Props = {
  item: CustomisedItem
  comboOfferItems: ComboItem[]
  /** Gets the basket lines of the ticked items. */
  handleSelectedItems: (lines: BasketLine[]) => void
  testID: string
}

export function ComboUpsellContainer({ item, comboOfferItems, handleSelectedItems, testID }: Props) {
  // The offers are copied on mount, all unticked. From then on this state is what the cards and
  // the basket lines are made from.
  const [items, setItems] = useState(() =>
    comboOfferItems.map((offerItem) => ({ ...offerItem, isSelected: false })),
  )
  const areToppingsExpanded = useFeatureBool('ExpandEditToppingsByDefault')
  // A section without entries does not count as ingredients.
  const hasIngredients = useToppingChanges(item).sections.some(({ data }) => data.length > 0)

  // Calls the parent's latest handler without being a dependency of the effect. As a dependency, a
  // handler made anew on each render of the parent could set off the effect again and again.
  const handOver = useEffectEvent(handleSelectedItems)
  useEffect(() => {
    const ticked = items.filter(({ isSelected }) => isSelected)
    handOver(ticked.map(({ name, linkedItem }) => buildOfferLine({ name, ...linkedItem })))
  }, [items])

  // Makes a new array, as the effect runs only when items changes identity. Position 1 of three
  // unticked entries gives false, true, false, and so one basket line.
  const toggle = (position: number) =>
    setItems(
      items.map((entry, index) => (index === position ? { ...entry, isSelected: !entry.isSelected } : entry)),
    )

  return (
    <CollapsableTitledCard
      testID={`${testID}.card`}
      primaryTitle="Add ons"
      startCollapsed={areToppingsExpanded && hasIngredients}
    >
      <View testID={`${testID}.product-container`} style={styles.list}>
        {items.map((offerItem, index) => (
          <ComboUpsellProductCard
            key={offerItem.id}
            testID={`${testID}.item.${offerItem.id}`}
            offerItem={offerItem}
            onSelected={() => toggle(index)}
          />
        ))}
      </View>
    </CollapsableTitledCard>
  )
}

const styles = StyleSheet.create({ list: { gap: 8 } })
