/*
 * Turns products and ingredients into menu items with prices, pictures, swaps, recipes, nutrition
 * and allergens. productItem builds an ordinary item and calls makeUp for each size, while
 * halfAndHalfItem derives one item from the pizzas it is given. Both share the crust choices, and
 * amounts pass through toAmount for the market. Nothing here keeps state, so an item depends on
 * its arguments and the fixed ingredient data.
 */
import min from 'lodash/min'
import round from 'lodash/round'
import sum from 'lodash/sum'
import type { ServiceMethodEnum } from '#/graphql/generated/types'
import { offeredIn, recipeToppings } from '../chain/makeUp'
import { CRUSTS, DIPS, findIngredient, type Ingredient, SAUCES, TOPPINGS } from '../data/ingredients'
import type { Market } from '../data/markets'
import { HALF_AND_HALF, pizzaSizes, type Product, type Size } from '../data/products'
import { picturePath } from '../pictures/picturePath'
import { toAmount } from '../pricing/money'
import { findSize, pickupSaving } from '../pricing/priceChoice'

/**
 * The two values that item prices depend on besides the product, so a caller can build one without
 * a full Context.
 */
export type MenuContext = { market: Market; serviceMethod: ServiceMethodEnum }

export function itemMedia(url: string, name: string, description: string) {
  const image = { url, altText: name }
  return { name, description, largeImage: image, smallImage: image, applicationImage: image }
}

/**
 * The code doubles as the visible text and as the name of the picture.
 */
export const legend = (code: string) => ({
  code,
  text: code,
  image: { url: picturePath('legends', code), altText: code },
})

/** Made up, but richer recipes and crusts do come out heavier. */
export function nutritionals(product?: Product, crust?: Ingredient) {
  // Counts topping portions, not kinds: a recipe with 2 of one and 3 of another gives 5. With a
  // crust priced 250 the richness is 1 + 5/25 + 250/2500 = 1.3, so 880 kJ becomes 1144. A drink
  // starts from 0.2 instead of 1. Without a product and crust the richness is 1.
  const toppings = sum(Object.values(product?.recipe?.toppings ?? {}))
  const richness =
    (product?.section.startsWith('Menu.Drinks') ? 0.2 : 1) + toppings / 25 + (crust?.price ?? 0) / 2500
  const scaled = (value: number, decimals = 1) => round(value * richness, decimals)
  return {
    energyKJ: scaled(880, 0),
    energyKcal: scaled(210, 0),
    carbohydrate: scaled(26),
    sugars: scaled(3),
    fat: scaled(7.5),
    fatSaturated: scaled(3.2),
    protein: scaled(9),
    fibre: scaled(1.8),
    salt: scaled(1),
    sodium: scaled(400, 0),
    weight: 100,
  }
}

/**
 * Works from the recipe and crust alone. With neither given, the answer is Gluten and Milk,
 * because only the GLUTENFREE crust removes the first and only a CHVEGAN topping the second.
 * Drinks contain none of them.
 */
function allergens(product?: Product, crust?: Ingredient) {
  if (product?.section.startsWith('Menu.Drinks')) return []
  const toppings = product?.recipe?.toppings ?? {}
  const present = {
    Gluten: crust?.code !== 'GLUTENFREE',
    Milk: !toppings.CHVEGAN,
    Crustaceans: toppings.PRAWN,
  }
  // A topping's quantity serves as the flag, so a missing or zero count leaves the allergen out.
  return Object.entries(present).flatMap(([name, isPresent]) =>
    isPresent ? [{ name, type: 'Contains' }] : [],
  )
}

/**
 * A free ingredient still carries a price, of 0, so the field is a number either way.
 */
function ingredient({ code, name, colour, price }: Ingredient, market: Market, isFree = false) {
  return {
    code,
    media: { name, colour, image: picturePath('ingredients', code) },
    price: isFree ? 0 : toAmount(price, market),
  }
}

/**
 * An unknown code gives undefined. Where the result is spread, as for a pizza's base, that adds no
 * fields and raises no error.
 */
function recipeIngredient(code: string, market: Market, isFree?: boolean) {
  const entry = findIngredient(code)
  return entry && ingredient(entry, market, isFree)
}

const rule = (least: number, most: number, maxPerIngredient = 1) => ({
  min: least,
  max: most,
  maxPerIngredient,
  locked: false,
  allowAdd: true,
  allowRemove: true,
})

/**
 * Exactly one crust has to be chosen. Nutrition and allergens are worked out again for each crust,
 * as they change with it; the half-and-half pizza passes no product, so there the crust alone
 * counts.
 */
function crusts(size: Size, market: Market, product?: Product) {
  return {
    rule: rule(1, 1),
    ingredients: offeredIn(size, CRUSTS).map((crust) => ({
      ...ingredient(crust, market),
      nutritionals: nutritionals(product, crust),
      allergens: allergens(product, crust),
    })),
  }
}

/**
 * A recipe makes the item a pizza with crust, sauce and topping swaps, and its dips are then
 * ignored. The recipe's own sauce costs 0 while the others keep their price. Sauce may be left
 * off, but one to ten toppings are needed, with at most three of a kind.
 */
function makeUp(product: Product, size: Size, market: Market) {
  const { recipe, dips } = product
  if (recipe) {
    return {
      swaps: {
        bases: crusts(size, market, product),
        sauces: {
          rule: rule(0, 1),
          ingredients: offeredIn(size, SAUCES).map((sauce) =>
            ingredient(sauce, market, sauce.code === recipe.sauce),
          ),
        },
        toppings: {
          rule: rule(1, 10, 3),
          ingredients: offeredIn(size, TOPPINGS).map((topping) => ingredient(topping, market)),
        },
      },
      recipe: {
        base: { ...recipeIngredient(recipe.crust, market), nutritionals: nutritionals(product) },
        sauce: recipeIngredient(recipe.sauce, market, true),
        toppings: Object.entries(recipeToppings(product, size)).map(([code, quantity]) => ({
          ingredient: recipeIngredient(code, market),
          quantity,
        })),
        options: [],
      },
    }
  }
  // Without a recipe, dips are the one thing to swap, and a product without dips gets no swaps.
  // The largest number of dips is also the limit for a single kind, so all of them may be the
  // same.
  return {
    swaps: dips && {
      options: {
        rule: rule(dips.min, dips.max, dips.max),
        ingredients: offeredIn(size, DIPS).map((dip) => ingredient(dip, market)),
      },
    },
    recipe: {
      toppings: [],
      options: (dips?.included ?? []).map((code) => ({
        ingredient: recipeIngredient(code, market),
        quantity: 1,
      })),
    },
  }
}

export function productItem(product: Product, { market, serviceMethod }: MenuContext) {
  // Null means there is no reduced price to show. For Pickup, a price of 1000 with a saving of 200
  // is sent as the amount for 800; other service methods have no saving.
  const salePrice = ({ price }: Size) => {
    const saving = serviceMethod === 'Pickup' ? pickupSaving(product, price) : 0
    return saving > 0 ? toAmount(price - saving, market) : null
  }
  return {
    __typename: 'ProductMenuItemOld',
    type: 'Product',
    code: product.code,
    defaultSize: product.defaultSize,
    halfNHalfEnabled: Boolean(product.recipe),
    media: itemMedia(picturePath('products', product.code), product.name, product.description),
    sizes: product.sizes.map((size) => ({
      code: size.code,
      price: toAmount(size.price, market),
      salePrice: salePrice(size),
      promoPrice: size.promoPrice && toAmount(size.promoPrice, market),
      availability: 'Available',
      media: { name: size.name },
      ...makeUp(product, size, market),
      nutritionals: nutritionals(product),
      allergens: allergens(product),
      upgrades: [],
    })),
    legends: (product.legends ?? []).map(legend),
    disclaimers: product.isAlcohol ? ['Alcohol is sold only to adults.'] : [],
    features: { inMenuCustomisation: !product.recipe || product.section === 'Menu.Pizza.Value' },
  }
}

export function halfAndHalfItem(products: Product[], { market }: MenuContext) {
  const pizzas = products.filter(({ recipe }) => recipe)
  // Pizzas that lack the size give undefined, which min skips. Prices of 900 and 1200 and one
  // missing size give 900, to which the surcharge is then added. Without pizzas the price is the
  // surcharge alone.
  const cheapest = ({ code }: Size) => min(pizzas.map((pizza) => findSize(pizza, code)?.price)) ?? 0
  return {
    __typename: 'PortionMenuItemOld',
    type: 'Portion',
    code: HALF_AND_HALF.code,
    defaultSize: 'MEDIUM',
    halfNHalfEnabled: true,
    media: itemMedia(
      picturePath('products', HALF_AND_HALF.code),
      HALF_AND_HALF.name,
      "Can't decide? Have two pizzas in one.",
    ),
    sizes: pizzaSizes(0).map((size) => ({
      code: size.code,
      price: toAmount(cheapest(size) + HALF_AND_HALF.surcharge, market),
      availability: 'Available',
      media: { name: size.name },
      swaps: { bases: crusts(size, market), portionProductCodes: pizzas.map(({ code }) => code) },
      recipe: { base: recipeIngredient('CLASSIC', market), portionCount: 2 },
      nutritionals: nutritionals(),
      allergens: allergens(),
    })),
    legends: [],
    disclaimers: [],
  }
}
