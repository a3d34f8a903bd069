import { isProductMenuItemNew } from '#/ordering/menu/menuItemKinds'
import { stripEmpty } from '../senders/stripEmpty'
import type { EventProperties } from '../senders/types'

/** What analytics reads of a menu item, a basket line or a coupon; callers hand over whichever they hold. */
export type ReportedLine = {
  type?: string
  code?: string | null
  productCode?: string | null
  media?: { name?: string | null } | null
  totalPrice?: number | null
  itemNo?: number | null
  quantity?: number | null
  couponNo?: number | null
  items?: readonly ({ lines?: readonly (ReportedLine | null)[] | null } | null)[] | null
}

type Optional = string | null | undefined

const MENU_ITEM_KINDS = ['Product', 'Variety', 'Portion', 'Voucher']

// The analytics property has one reporting currency, whatever the market charges in.
const ITEM_CURRENCY = 'AUD'

function ownFields(item: ReportedLine): EventProperties {
  if (!MENU_ITEM_KINDS.includes(item.type ?? '')) {
    return {
      item_id: item.productCode,
      item_name: item.media?.name,
      price: item.totalPrice,
      index: item.itemNo,
      item_quantity: item.quantity,
    }
  }
  if (isProductMenuItemNew(item)) return { item_id: item.productCode }
  return { item_id: item.code, item_name: item.media?.name }
}

function toProduct(item: ReportedLine, coupon: Optional, swapType: Optional): EventProperties {
  return stripEmpty({
    ...ownFields(item),
    item_category: item.type,
    currency: ITEM_CURRENCY,
    coupon,
    swap_type: swapType,
  })
}

/** The analytics items of some lines. A coupon stands for the lines inside it. */
export function toProducts(
  lines: readonly (ReportedLine | null | undefined)[],
  coupon?: Optional,
  swapType?: Optional,
): EventProperties[] {
  return lines.flatMap((line) => {
    if (!line) return []
    if (line.type !== 'BasketCoupon') return [toProduct(line, coupon, swapType)]
    const couponLines = (line.items ?? []).flatMap((item) => item?.lines ?? [])
    return toProducts(couponLines, line.couponNo?.toString(), swapType)
  })
}
