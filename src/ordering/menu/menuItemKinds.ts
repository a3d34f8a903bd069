/*
 * Tells the kinds of menu item apart at run time and narrows their types. Both product shapes
 * carry the type `Product`, so the guards also check which key exists, `code` or `productCode`;
 * its value may be null.
 */
import type {
  PortionMenuItemOld,
  ProductMenuItemNew,
  ProductMenuItemOld,
  VoucherMenuItemOld,
} from './menuRecords'

export const ProductType = { Product: 'Product', Portion: 'Portion', Variety: 'Variety' } as const

type Item = { type?: string } | null | undefined

/** @public */
export function isMenuSet(item: Item): item is VoucherMenuItemOld {
  return item?.type === 'Voucher'
}

export function isProductMenuItem(item: Item): item is ProductMenuItemOld {
  return item?.type === ProductType.Product && 'code' in item
}

export function isProductMenuItemNew(item: Item): item is ProductMenuItemNew {
  return item?.type === ProductType.Product && 'productCode' in item
}

export function isPortionMenuItem(item: Item): item is PortionMenuItemOld {
  return item?.type === ProductType.Portion
}
