/*
 * Turns entries into rows, in the order given, and passes each quantity change straight to the
 * parent. The kind sets the look: current rows hide prices and keep their counter open, while rows
 * for all toppings show prices and open only above 0.
 */
import { View } from 'react-native'
import type { IngredientEntry } from '#/ordering/product/productIngredientsTransform'
import { useLanguage } from '#/services/language/LanguageContext'
import { IngredientGridItem, type QuantityHandler } from './IngredientGridItem'

type Props = {
  entries: IngredientEntry[]
  /** What is on the product now, or all that can be added to it. */
  kind: 'current' | 'all'
  onChange: QuantityHandler
}

export function IngredientList({ entries, kind, onChange }: Props) {
  const { locale } = useLanguage()
  const testID = `ingredients.card.${kind}`

  // Keying by code keeps a row's counter animation with its topping when others come or go, so
  // codes must be unique within a list.
  return entries.map((entry) => (
    <View
      key={entry.item.code}
      testID={`${testID}.item-${entry.item.code}`}
      role="group"
      aria-label={entry.item.name}
    >
      <IngredientGridItem
        testID={`${testID}.ingredient-grid-item`}
        entry={entry}
        locale={locale}
        showPrice={kind === 'all'}
        alwaysShowRemoveButton={kind === 'current'}
        onQuantityChange={onChange}
      />
    </View>
  ))
}
