import type {
  IngredientFields,
  LegendFields,
  MenuVarietyQuery,
  PortionMenuItemFields,
  PortionMenuItemQuery,
  ProductMenuItemFields,
  ProductNutritionalFields,
} from '#/graphql/generated/types'

export type Menu = NonNullable<MenuVarietyQuery['menuTransitional']>
export type MenuPage = Menu['pages'][number]
export type MenuSection = NonNullable<MenuPage['sections']>[number]
export type MenuLegendOld = LegendFields

export type MenuItem = MenuSection['items'][number]
export type ProductMenuItemOld = ProductMenuItemFields
/** A half-and-half pizza: a frame whose halves are other products. */
export type PortionMenuItemOld = PortionMenuItemFields
export type VoucherMenuItemOld = Extract<MenuItem, { type: 'Voucher' }>
export type OrderableItem = ProductMenuItemOld | PortionMenuItemOld

/** The half-and-half item as its own query selects it, which differs slightly from the menu's form. */
export type HalfNHalfItem = NonNullable<PortionMenuItemQuery['portionMenuItem']>

/** The newer product shape. Nothing here can order one, so every lookup by code skips it. */
export type ProductMenuItemNew = { type: 'Product'; productCode: string | null }

/** Every orderable item of a menu, by code. */
export type MenuItemsByCode = Record<string, OrderableItem>

export type ProductSize = ProductMenuItemOld['sizes'][number]
export type ProductSwaps = NonNullable<ProductSize['swaps']>
export type ProductRecipe = NonNullable<ProductSize['recipe']>
export type RecipeIngredient = NonNullable<ProductRecipe['toppings']>[number]
export type IngredientOld = IngredientFields
export type Allergen = NonNullable<ProductSize['allergens']>[number]

/** The half-and-half query does not ask for salt. */
export type Nutritionals = Omit<ProductNutritionalFields, 'salt'> & Partial<ProductNutritionalFields>

export type Crust = IngredientOld & { nutritionals?: Nutritionals | null; allergens?: Allergen[] | null }

/** What the sizes of products and of half-and-half pizzas have in common. */
export type ItemSize = Pick<
  ProductSize,
  'code' | 'media' | 'price' | 'salePrice' | 'promoPrice' | 'allergens'
> & {
  nutritionals: Nutritionals | null
  swaps: (Partial<Omit<ProductSwaps, 'bases'>> & { bases: { ingredients: Crust[] } | null }) | null
  recipe: (Partial<Omit<ProductRecipe, 'base'>> & { base: Crust | null }) | null
}
