import type { BasketCoupon, BasketLine } from '#/ordering/basket/basketRecords'
import { newLine } from '#/ordering/basket/newLine'
import type { IngredientOld, PortionMenuItemOld, ProductSize } from '#/ordering/menu/menuRecords'
import type { CustomisedProduct, IngredientChange } from '#/ordering/product/customisedItem'

// Small menu and basket records for the pure rules: each test names only what it is about.

type Rule = NonNullable<NonNullable<NonNullable<ProductSize['swaps']>['toppings']>['rule']>

type SizeParts = {
  price?: number
  /** The recipe's crust and sauce are the first of their lists. */
  crusts?: string[]
  sauces?: string[]
  toppings?: string[]
  options?: string[]
  recipeToppings?: Record<string, number>
  recipeOptions?: Record<string, number>
  rule?: Partial<Rule>
}

function anIngredient(code: string): IngredientOld & { nutritionals: null; allergens: null } {
  const media = { name: `${code} name`, image: `/${code}.png`, colour: null, icon: null }
  return { code, price: null, media, nutritionals: null, allergens: null }
}

export function aSize(code: string, parts: SizeParts = {}): ProductSize {
  const rule = {
    min: 0,
    max: 9,
    maxPerIngredient: 3,
    locked: false,
    allowAdd: true,
    allowRemove: true,
    ...parts.rule,
  }
  const set = (codes?: string[]) => (codes ? { rule, ingredients: codes.map(anIngredient) } : null)
  const first = (codes?: string[]) => (codes?.[0] ? anIngredient(codes[0]) : null)
  const amounts = (quantities: Record<string, number> = {}) =>
    Object.entries(quantities).map(([name, quantity]) => ({ ingredient: anIngredient(name), quantity }))
  return {
    code,
    media: { name: `${code} name` },
    price: parts.price ?? null,
    promoPrice: null,
    availability: null,
    swaps: {
      bases: set(parts.crusts),
      sauces: set(parts.sauces),
      toppings: set(parts.toppings),
      options: set(parts.options),
    },
    recipe: {
      base: first(parts.crusts),
      sauce: first(parts.sauces),
      toppings: amounts(parts.recipeToppings),
      options: amounts(parts.recipeOptions),
    },
    nutritionals: null,
    allergens: null,
    upgrades: null,
  }
}

/** Its first size is its default, unless `fields` says otherwise. */
export function aProduct(sizes: ProductSize[], fields: Partial<CustomisedProduct> = {}): CustomisedProduct {
  return {
    type: 'Product',
    code: 'PIZZA',
    defaultSize: sizes[0]?.code ?? null,
    halfNHalfEnabled: false,
    media: { name: 'Pizza', description: null, largeImage: null, smallImage: null, applicationImage: null },
    sizes,
    legends: null,
    disclaimers: null,
    features: null,
    ...fields,
  }
}

export function aPortion(sizes: ProductSize[]): PortionMenuItemOld {
  return {
    ...aProduct(sizes),
    type: 'Portion',
    code: 'HALVES',
    sizes: sizes.map((size) => ({
      ...size,
      swaps: { bases: size.swaps?.bases ?? null, portionProductCodes: [] },
      recipe: { base: size.recipe?.base ?? null, portionCount: 2 },
    })),
  }
}

export function aChange(action: IngredientChange['action'], code: string, quantity = 1): IngredientChange {
  return { action, code, quantity, media: { name: `${code} name` } }
}

export function aLine(productCode: string, fields: Partial<BasketLine> = {}): BasketLine {
  return { ...newLine({ quantity: 1, productCode, media: { name: productCode } }), ...fields }
}

/** Its slots are numbered from 1. */
export function aVoucher(
  couponNo: number,
  slots: BasketLine[][],
  fields: Partial<BasketCoupon> = {},
): BasketCoupon {
  return {
    type: 'BasketCoupon',
    couponNo,
    code: 'DEAL',
    status: 'Complete',
    discount: null,
    displayFormat: null,
    isLoyaltyRedemption: false,
    media: { name: 'Deal', description: null },
    items: slots.map((lines, index) => ({
      itemNo: index + 1,
      hasPrompt: false,
      hasSwaps: true,
      media: { prompt: null },
      lines,
    })),
    ...fields,
  }
}
