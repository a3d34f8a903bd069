/*
 * Shows the toppings on the product in a collapsible card, with a second list of addable toppings
 * below when the size's swap rule allows adding. A press in a row reaches onChange, where
 * calculateChanges turns it into a complete list of topping changes. That list is laid over the
 * item at once, so both lists redraw from it, and it goes to the parent after a short quiet spell.
 * When the first list gains or loses rows, the height difference is reported to the parent.
 */
import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useDebouncedCallback } from 'use-debounce'
import { CollapsableTitledCard } from '#/components/cards/CollapsableTitledCard'
import { StandardText } from '#/components/text/StandardText'
import { withChanges, type CustomisedItem, type IngredientChange } from '#/ordering/product/customisedItem'
import { getProductSize } from '#/ordering/product/sizes'
import { screenReader } from '#/platform/screen-reader'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import type { FontWeight } from '#/theme/typography'
import { useToppingChanges } from '../draft/useToppingChanges'
import { lineHeight, type QuantityHandler } from './IngredientGridItem'
import { IngredientList } from './IngredientList'

/**
 * Milliseconds without a further press before the parent is told. Each press restarts the wait.
 */
const animationDelay = 150
const ingredientsPadding = 32

type Props = {
  changableItem: CustomisedItem
  primaryTitle: string
  secondaryTitle?: string
  primaryFontWeight?: FontWeight
  secondaryFontWeight?: FontWeight
  startCollapsed: boolean
  /** Gets the complete list of topping changes. */
  onItemChange: (toppings: IngredientChange[]) => void
  /** Gets the height that the first list gained, so that the rows below can stay under the finger. */
  onSectionChange: (offset: number) => void
}

/** Quick presses show at once and build on one another; the screen hears only the last, and prices it once. */
function usePendingToppings(changableItem: CustomisedItem, onItemChange: Props['onItemChange']) {
  // Undefined means that no press is waiting and the item from the props is shown. An empty list
  // still counts as pending.
  const [pending, setPending] = useState<IngredientChange[]>()
  const handOver = useDebouncedCallback((toppings: IngredientChange[]) => {
    // The parent hears first and the pending copy goes after, in the same tick, so a parent that
    // stores the list at once causes no flash of the old quantities.
    onItemChange(toppings)
    setPending(undefined)
  }, animationDelay)

  function setToppings(toppings: IngredientChange[]) {
    setPending(toppings)
    handOver(toppings)
  }

  return [pending ? withChanges(changableItem, { toppings: pending }) : changableItem, setToppings] as const
}

export function IngredientCollapsableCard({ changableItem, onItemChange, onSectionChange, ...card }: Props) {
  const { t } = useTranslation('menu')
  const styles = useStyles()
  const [item, setToppings] = usePendingToppings(changableItem, onItemChange)
  // Works on the pending item, not on changableItem; otherwise a second quick press would be
  // calculated from quantities that are already out of date.
  const { sections, sectionLengthDiff, calculateChanges } = useToppingChanges(item)
  const [current, all] = sections

  const rowCount = current?.data.length
  const reportGrowth = useEffectEvent(() => {
    // One row more gives 1 * 46 = 46, and two rows fewer give -92. A difference of zero, as when
    // nothing moved, is not reported.
    if (sectionLengthDiff !== 0) onSectionChange(sectionLengthDiff * lineHeight)
  })
  // A layout effect runs before the new rows are painted, so the parent can correct its position
  // without a visible jump. Only the row count triggers it; the effect event still reads the
  // latest difference and callback.
  useLayoutEffect(() => reportGrowth(), [rowCount])

  // Must stay below the hooks, which have to run in the same order on every render.
  if (!current) return null

  const onChange: QuantityHandler = (quantity, ingredient, previousQuantity) => {
    const toppings = calculateChanges(ingredient, quantity, previousQuantity)
    // Without a list there is no change, so nothing is shown, announced or tracked.
    if (!toppings) return
    setToppings(toppings)
    screenReader.say(`${ingredient.title}, ${quantity}`)
    if (quantity > previousQuantity) trackFeatureEvent('addtopping')
  }

  return (
    <CollapsableTitledCard {...card} testID="ingredients.card" containerStyle={styles.body}>
      <IngredientList kind="current" entries={current.data} onChange={onChange} />
      {all && getProductSize(item)?.swaps?.toppings?.rule?.allowAdd && (
        <>
          <View testID="add.ingredients.card.header" accessible role="heading">
            <StandardText
              testID="add.ingredients.label"
              text={t('AddIngredients', 'Add Ingredients')}
              fontSize="22"
              weight="light"
              style={styles.heading}
            />
          </View>
          <IngredientList kind="all" entries={all.data} onChange={onChange} />
        </>
      )}
    </CollapsableTitledCard>
  )
}

const useStyles = createUseThemedStyles(({ colours, spacing }) => ({
  body: { paddingHorizontal: ingredientsPadding / 2 },
  heading: { color: colours.black, marginBottom: spacing.large, marginTop: spacing.small },
}))
