import { CRUSTS, DIPS, type Ingredient, SAUCES, TOPPINGS } from '../data/ingredients'
import type { Product, Size } from '../data/products'

/** Those that a size can be had with. */
export const offeredIn = ({ lacks = [] }: Size, ingredients: Ingredient[]) =>
  ingredients.filter(({ code }) => !lacks.includes(code))

/** Whether a product can be had with all of the ingredients in one of its sizes. */
export function canHave({ recipe, dips }: Product, size: Size, codes: string[]): boolean {
  const choices = [...(recipe ? [...CRUSTS, ...SAUCES, ...TOPPINGS] : []), ...(dips ? DIPS : [])]
  const offered = offeredIn(size, choices).map(({ code }) => code)
  return codes.every((code) => offered.includes(code))
}

/** The quantities of the toppings that a size comes with, by code. */
export const recipeToppings = ({ recipe }: Product, size?: Size): Record<string, number> => ({
  ...recipe?.toppings,
  ...size?.toppings,
})
