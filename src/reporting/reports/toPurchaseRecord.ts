/*
 * Turns a placed order into the flat record that the purchase report sends, with the order's own
 * fields under new names and one entry per item line.
 */
import type { PurchaseItem } from '../senders/types'

export type Purchase = {
  items: PurchaseItem[]
  orderId?: string | null
  storeId: number | string
  value: number
  currency: string
  coupon?: string | null
  storeName?: string | null
  serviceMethod?: string | null
  paymentProvider?: string | null
  paymentMethod?: string | null
}

/** A placed order in the GA4 commerce shape. */
export function toPurchaseRecord(purchase: Purchase) {
  // The store id goes out twice, as given under `affiliation` and as text under `store_id`.
  // `value` keeps its fraction while `revenue_as_integer` is rounded, so 24.5 is sent as 24.5 and
  // 25.
  return {
    currency: purchase.currency,
    value: purchase.value,
    coupon: purchase.coupon,
    items: purchase.items.map((item) => ({
      item_name: item.name,
      item_id: item.id,
      price: item.price,
      currency: item.currency ?? '',
      item_category: item.category ?? '',
      item_quantity: item.quantity,
      item_variant: item.variant ?? '',
      coupon: item.coupon ?? '',
    })),
    transaction_id: purchase.orderId,
    affiliation: purchase.storeId,
    revenue_as_integer: Math.round(purchase.value),
    shipping: 0,
    tax: 0,
    is_ga4_schema: true,
    payment_provider: purchase.paymentProvider,
    payment_method: purchase.paymentMethod,
    store_name: purchase.storeName,
    store_id: String(purchase.storeId),
    service_method: purchase.serviceMethod,
  }
}
