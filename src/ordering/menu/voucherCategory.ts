/*
 * Narrows the menu's categories to what one voucher slot accepts, and looks up products and prices
 * in such categories. Ranges and products keep the menu's order, since the swap set only selects
 * them and adds its terms. A price lookup in the narrowed result finds no size that the swap set
 * removed.
 */
import type { BaseProduct, MenuCategory, ProductBrief, SwapSetProduct } from './menuCategory'
import { ProductType } from './menuItemKinds'

type Categories = readonly MenuCategory[] | null | undefined

const rangesOf = (categories: Categories) => categories?.flatMap((category) => category.ranges ?? []) ?? []

function withSwapSetTerms(product: ProductBrief, entry: SwapSetProduct): ProductBrief {
  // Filtering by an empty size list would remove every size, so the flag counts only when sizes
  // are listed.
  const onlyListedSizes = entry.filterSizes && Boolean(entry.sizes?.length)
  return {
    ...product,
    hasSurcharge: entry.hasSurcharge,
    surcharge: entry.surcharge,
    baseProduct: entry.baseProduct
      ? { productCode: entry.baseProduct.productCode, sizeCode: entry.baseProduct.sizeCode }
      : undefined,
    sizes: product.sizes?.flatMap((size) => {
      const listed = entry.sizes?.find(({ code }) => code === size.code)
      if (!listed && onlyListedSizes) return []
      // A listed size replaces the product's terms as a pair, even with nulls: if the product asks
      // 2 and L lists null, L gets null and an unlisted M gets 2.
      const { hasSurcharge, surcharge } = listed ?? entry
      return [{ ...size, hasSurcharge: hasSurcharge ?? undefined, surcharge }]
    }),
  }
}

/** The menu cut down to the products that may fill one slot of a voucher, as a single category. */
export function getVoucherCategory(
  swapSet: readonly SwapSetProduct[] | null | undefined,
  categories: Categories,
): MenuCategory[] {
  const offered = (product: ProductBrief) => {
    const entry = swapSet?.find(({ code }) => code === product.code)
    return entry ? [withSwapSetTerms(product, entry)] : []
  }
  const ranges = rangesOf(categories)
    .map((range) => ({ ...range, products: range.products?.flatMap(offered) ?? [] }))
    .filter((range) => range.products.length > 0)
  return [{ code: 'Menu.Coupon', name: 'Vouchers', ranges }]
}

/**
 * Vouchers are passed over even when their code matches. A product in several ranges is taken from
 * the first.
 */
export function getMenuItemByCode(
  categories: Categories,
  code: string | null | undefined,
): ProductBrief | undefined {
  return rangesOf(categories)
    .flatMap((range) => range.products ?? [])
    .find((product) => product.type === ProductType.Product && product.code === code)
}

export function getBaseProductPrice(
  categories: Categories,
  baseProduct: BaseProduct | null | undefined,
): number | undefined {
  const sizes = getMenuItemByCode(categories, baseProduct?.productCode)?.sizes
  return sizes?.find(({ code }) => code === baseProduct?.sizeCode)?.price ?? undefined
}
