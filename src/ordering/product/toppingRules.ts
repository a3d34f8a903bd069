import type { TFunction } from 'i18next'
import sumBy from 'lodash/sumBy'
import { alerts } from '#/platform/alerts'
import type { MaybeItem } from './customisedItem'
import type { IngredientSection } from './productIngredientsTransform'
import { getProductSize } from './sizes'

/** `expression` holds when the change breaks the rule; `title` and `message` are keys of the menu's texts. */
type ToppingRule = {
  expression: () => boolean
  title: string
  message: string
  options: Record<string, number>
}

function getProductRulesLogic(
  item: MaybeItem,
  quantity: number,
  previousQuantity: number,
  sections: readonly IngredientSection[] | null | undefined,
): ToppingRule[] {
  const rule = getProductSize(item)?.swaps?.toppings?.rule
  if (!rule) return []
  // A limit that the menu leaves out limits nothing.
  const min = rule.min ?? -Infinity
  const max = rule.max ?? Infinity
  const maxPerIngredient = rule.maxPerIngredient ?? Infinity
  const total = sumBy(sections?.[0]?.data, (entry) => entry.item.quantity)
  return [
    {
      expression: () => quantity > maxPerIngredient,
      title: 'MaximumSingleTopping',
      message: 'MaximumSingleToppingMessage',
      options: { maxPerIngredient },
    },
    {
      expression: () => quantity > previousQuantity && total >= max,
      title: 'MaximumToppings',
      message: 'MaximumToppingsMessage',
      options: { max },
    },
    {
      expression: () => quantity < previousQuantity && total <= min,
      title: 'MinimumToppings',
      message: 'MinimumToppingsMessage',
      options: { min },
    },
  ]
}

type QuantityChange = {
  product: MaybeItem
  quantity: number
  previousQuantity: number
  sections: readonly IngredientSection[] | null | undefined
  /** Of the "menu" namespace. */
  translation: TFunction
  report?: (message: { label: string; category: 'warning'; severity: 'low'; source: 'Client' }) => unknown
}

/** Whether a topping may take the quantity. When it may not, the customer is told why. */
export function validateProductWithChanges(change: QuantityChange): boolean {
  const { product, quantity, previousQuantity, sections, translation: t, report } = change
  const broken = getProductRulesLogic(product, quantity, previousQuantity, sections).find((rule) =>
    rule.expression(),
  )
  if (!broken) return true
  alerts.show(t(broken.title), t(broken.message, broken.options), [{ text: t('OK') }])
  report?.({ label: broken.message, category: 'warning', severity: 'low', source: 'Client' })
  return false
}
