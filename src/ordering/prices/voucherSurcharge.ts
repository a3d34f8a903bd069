/*
 * Works out what a product adds to a voucher's price, and whether swapping one product for another
 * raises or lowers that. The caller supplies the base price lookup, and both sides of a swap must
 * use the same one to be comparable.
 */
import type { BaseProduct, ProductBrief } from '../menu/menuCategory'
import { getSelectedProductSizeByCode } from '../product/sizes'

type GetBasePrice = (baseProduct: BaseProduct | undefined) => number | null | undefined

export type SwapType = 'upgrade' | 'downgrade' | 'same'

/** What it costs extra to fill a voucher's slot with this size of the product. */
export function getExtraSurcharge(
  getBasePrice: GetBasePrice,
  product: ProductBrief | null | undefined,
  sizeCode: string | null | undefined,
): number {
  const size = getSelectedProductSizeByCode(product, sizeCode)
  // A size that states its own terms overrides the product, even when it states false.
  const terms = size?.hasSurcharge === undefined ? product : size
  if (!terms?.hasSurcharge) return 0
  // A stated 0 is a real amount and must not fall through to the price difference.
  if (terms.surcharge != null) return terms.surcharge
  const basePrice = getBasePrice(product?.baseProduct)
  return size?.price && basePrice ? Math.max(size.price - basePrice, 0) : 0
}

export function getSwapType(
  newSurcharge: number | null | undefined,
  replaced: { productCode: string; sizeCode?: string | null },
  getProduct: (code: string) => ProductBrief | undefined,
  getBasePrice: GetBasePrice,
): SwapType {
  // A missing new surcharge counts as 0, so 0 against a replaced 3 gives -3, a downgrade.
  const rise =
    (newSurcharge ?? 0) - getExtraSurcharge(getBasePrice, getProduct(replaced.productCode), replaced.sizeCode)
  if (rise === 0) return 'same'
  return rise > 0 ? 'upgrade' : 'downgrade'
}
