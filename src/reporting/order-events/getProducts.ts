/*
 * Converts basket lines into products with resulting quantities instead of changes. For each line
 * the recipe is found by product and size, then each topping or option change is added to or taken
 * from the recipe's own quantity. Portions of a split product go through the same steps with their
 * own recipes. Ingredients the customer left alone are not listed, and one impossible quantity
 * throws for the whole basket.
 */
import type {
  BasketLineFields,
  IngredientChangeFields,
  KivPartDetail,
  KivParts,
  KivProduct,
  SwapChangeFields,
} from '#/graphql/generated/types'
import { KivConstants } from './KivConstants'
import type { ReportedBasket } from './kivEventInfo'
import type { Menu, Recipe, RecipeEntries } from './kivRecords'

/**
 * The order matters: getProductParts numbers portions by adding their index to the first number of
 * a layout.
 */
const PartNumber = {
  Whole: 0,
  Left: 1,
  Right: 2,
  TopLeft: 3,
  TopRight: 4,
  BottomLeft: 5,
  BottomRight: 6,
} as const
const MAX_PORTIONS = 4

const unlessEmpty = <Item>(items: Item[]) => (items.length > 0 ? items : undefined)

/** The basket's products in the order-event service's terms: loose lines first, then those inside coupons. */
export function getProducts(menu: Menu, { lines }: ReportedBasket): KivProduct[] {
  const looseLines = lines.filter((line) => line.type === 'BasketLine')
  const couponLines = lines
    .filter((line) => line.type === 'BasketCoupon')
    .flatMap(({ items }) => items.flatMap((item) => item.lines))

  return [...looseLines, ...couponLines].map((line) => {
    // Without a recipe the line is still reported; its changes then count from zero.
    const recipe = getRecipe(menu, line.productCode, line.sizeCode)
    return {
      quantity: line.quantity,
      code: line.productCode,
      size: line.sizeCode ?? KivConstants.NotAvailable,
      base: line.base?.add ?? recipe?.base?.code,
      parts: getProductParts(menu, line, recipe),
      sides: getSides(line, recipe),
    }
  })
}

function getRecipe(menu: Menu, productCode: string, sizeCode: string | null): Recipe | undefined {
  const item = menu.find(
    ({ type, code }) => (type === 'Product' || type === 'Portion') && code === productCode,
  )
  const isSizeless = !sizeCode || sizeCode === KivConstants.NotAvailable
  // A menu size with a code must equal the line's size code. One without a code serves lines that
  // have no size or the NotAvailable size.
  return item?.sizes?.find(({ code }) => (code ? code === sizeCode : isSizeless))?.recipe ?? undefined
}

function firstPartNumber(portionCount: number): number {
  if (portionCount === 1) return PartNumber.Whole
  return portionCount === 2 ? PartNumber.Left : PartNumber.TopLeft
}

function getProductParts(
  menu: Menu,
  line: BasketLineFields,
  recipe: Recipe | undefined,
): KivParts | undefined {
  const ingredients = getProductIngredients(line, recipe)
  const ownDetails: KivPartDetail[] = ingredients
    ? [{ partNumber: String(PartNumber.Whole), ingredients }]
    : []

  const portions = line.portions ?? []
  // A fifth portion would get number 3 + 4 = 7, beyond BottomRight.
  if (portions.length > MAX_PORTIONS) throw new Error('Basket line can not have more than 4 portions')
  // Two portions become parts "1" and "2", four become "3" to "6", and a single one is part "0". A
  // portion's recipe is looked up under the size of the whole line.
  const portionDetails = portions.map((portion, index) => ({
    partNumber: String(firstPartNumber(portions.length) + index),
    product: portion.productCode,
    ingredients: getProductIngredients(portion, getRecipe(menu, portion.productCode, line.sizeCode)),
  }))

  const partsDetails = unlessEmpty([...ownDetails, ...portionDetails])
  // A single portion is enough for type 'Product', even when the line has ingredient changes of
  // its own as part "0".
  return partsDetails && { type: portions.length > 0 ? 'Product' : 'Ingredient', partsDetails }
}

function getProductIngredients(
  { toppings, sauce }: Pick<BasketLineFields, 'toppings' | 'sauce'>,
  recipe?: Recipe,
) {
  return unlessEmpty([
    ...resultingQuantities(toppings, recipe?.toppings).map(({ name, quantity }) => ({
      name,
      portion: String(quantity),
    })),
    ...(sauce ? getKivProductIngredientsFromSwap(sauce) : []),
  ])
}

function getKivProductIngredientsFromSwap({ add, remove }: SwapChangeFields) {
  // A swap is told as quantities: the ingredient put in has "1", the one taken out "0". Either
  // side may be missing.
  return [...(add ? [{ name: add, portion: '1' }] : []), ...(remove ? [{ name: remove, portion: '0' }] : [])]
}

function getSides({ options }: BasketLineFields, recipe?: Recipe) {
  return unlessEmpty(resultingQuantities(options, recipe?.options))
}

function resultingQuantities(changes: IngredientChangeFields[] | null, entries: RecipeEntries) {
  // A change with quantity 0 alters nothing and is dropped here, before the recipe is consulted.
  return (changes ?? [])
    .filter(({ quantity }) => quantity > 0)
    .map((change) => ({ name: change.code, quantity: getQuantityFromChange(change, entries) }))
}

function getQuantityFromChange(
  { action, code, quantity }: IngredientChangeFields,
  entries: RecipeEntries,
): number {
  // An ingredient the recipe lacks starts from 0. With 1 in the recipe, adding 1 gives 2 and
  // removing 1 gives 0, which is still reported; removing 2 gives -1 and throws. An action other
  // than 'Add' counts as a removal.
  const inRecipe = entries?.find(({ ingredient }) => ingredient.code === code)?.quantity ?? 0
  const result = action === 'Add' ? inRecipe + quantity : inRecipe - quantity
  if (result >= 0) return result

  throw new Error(
    [
      'Ingredient quantity can not be less than 0.',
      `Number of recipe ingredients: ${entries?.length ?? 'none'}.`,
      `Change code '${code}' default quantity: ${inRecipe}.`,
      `Change quantity: ${action} ${quantity}.`,
    ].join(' '),
  )
}
