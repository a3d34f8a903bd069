import isEqual from 'lodash/isEqual'
import type { PriceComponent } from '#/graphql/generated/types'
import type { OptionSet } from '../menu/menuCategory'
import { ProductType } from '../menu/menuItemKinds'
import type { ItemSize } from '../menu/menuRecords'
import { findByCode } from '../product/findByCode'
import { toUnitCodes } from '../product/options'
import { findRecipeTopping } from '../product/toppings'

/** A menu item's size has a recipe; a product brief's has only the code of its crust. */
export type PricingSize = Partial<Pick<ItemSize, 'price' | 'salePrice' | 'promoPrice' | 'recipe'>> & {
  code: string
  defaultBaseCode?: string
}

/** What is on a product or on one half. `options` has one code for each unit. */
export type PricingChoices = {
  sauce?: string | null
  toppings?: PriceComponent[] | null
  options?: string[] | null
}

export type PricingPortion = PricingChoices & { productCode: string }

/** A product as the customer has configured it so far. */
export type BasketLineData = PricingChoices & {
  item?: {
    type: string
    code: string
    sizes?: readonly PricingSize[]
    defaultSize?: Partial<PricingSize>
    defaultBaseCode?: string
    defaultOptions?: OptionSet['defaultOptions']
  }
  sizeCode?: string | null
  base?: string | null
  /** Left and right; null for a half that is not chosen yet. */
  portions?: readonly (PricingPortion | null | undefined)[] | null
}

function toppingsDiffer(toppings: readonly PriceComponent[], recipe: PricingSize['recipe']): boolean {
  const recipeToppings = recipe?.toppings ?? []
  return (
    toppings.some(({ componentCode }) => !findRecipeTopping(recipeToppings, componentCode)) ||
    recipeToppings.some(
      ({ ingredient, quantity }) =>
        !toppings.some(
          (topping) => topping.componentCode === ingredient.code && topping.quantity === quantity,
        ),
    )
  )
}

/** Whether the choice departs from what the menu's price is for. */
export function hasCustomisations({
  item,
  sizeCode,
  base,
  sauce,
  toppings,
  options,
  portions,
}: BasketLineData): boolean {
  if (!item?.sizes?.length) return false
  if (item.type === ProductType.Portion) return portions?.every(Boolean) ?? false

  const size =
    findByCode(item.sizes, sizeCode) ?? findByCode(item.sizes, item.defaultSize?.code) ?? item.defaultSize
  if (!size) return false

  return [
    base && base !== size.defaultBaseCode && base !== size.recipe?.base?.code,
    sauce && sauce !== size.recipe?.sauce?.code,
    toppings && toppingsDiffer(toppings, size.recipe),
    options && !isEqual([...options].sort(), toUnitCodes(item.defaultOptions ?? []).sort()),
  ].some(Boolean)
}

/** The chosen size, else the default one. A product's only size need not have a code. */
export function getSizeFromMenu({ item, sizeCode }: BasketLineData): PricingSize | undefined {
  const code = sizeCode || item?.defaultSize?.code
  return code ? findByCode(item?.sizes, code) : item?.sizes?.[0]
}
