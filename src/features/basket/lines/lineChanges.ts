import type { BasketPortion } from '#/ordering/basket/basketRecords'
import type { IngredientChange } from '#/ordering/product/customisedItem'

/** One serve added or taken away. `label` is its text key. */
export type ChangeEntry = { label: 'add' | 'remove'; code: string; name: string }

/** An entry for each serve. Lowering a recipe's topping arrives as an "Add" of a negative quantity. */
export function duplicateToppings(changes: readonly IngredientChange[] | null | undefined): ChangeEntry[] {
  return (changes ?? []).flatMap(({ action, code, quantity, media: { name } }) => {
    const label = action === 'Add' && quantity > 0 ? 'add' : 'remove'
    return name ? Array.from({ length: Math.abs(quantity) }, (): ChangeEntry => ({ label, code, name })) : []
  })
}

/** A line's sauce change, followed by its topping changes. */
export function getToppings({ sauce, toppings }: Pick<BasketPortion, 'sauce' | 'toppings'>): ChangeEntry[] {
  const { add, remove } = sauce?.media ?? {}
  const sauceChange: IngredientChange = {
    action: add ? 'Add' : 'Remove',
    code: 'sauce',
    quantity: 1,
    media: { name: add || remove || '' },
  }
  return duplicateToppings([sauceChange, ...(toppings ?? [])])
}
