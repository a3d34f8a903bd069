/**
 * Signatures and records shared by the senders and the hooks that wrap them.
 */
export type EventProperties = Record<string, unknown>

/**
 * Resolves to the caller's own properties once sent, or to an empty object without a client or
 * after a failure.
 */
export type SendAppInsights = (name: string, properties?: EventProperties) => Promise<EventProperties>
export type SendNewRelic = (name: string, properties?: EventProperties) => Promise<void>
export type SendAnalytics = (name: string, params?: EventProperties) => Promise<void>
export type SetScreen = (screenClass: string, screenName: string) => Promise<void>
export type SendTaguchiEvent = (name: string, data: EventProperties) => void
export type SendSwrveGenericEvent = (name: string, payload?: EventProperties, delayMs?: number) => void
export type SendSwrvePurchaseEvent = (items: PurchaseItem[], currency: string) => void
export type SendPurchaseEvent = (purchase: {
  value: number
  currency: string
  content_type: 'product'
  items: PurchaseItem[]
}) => void

/** One line of a placed order, as the checkout page describes it. */
export type PurchaseItem = {
  id: string
  name?: string | null
  /**
   * May be text; the Swrve sender converts it with `Number`.
   */
  price: number | string
  quantity: number
  /**
   * When null or absent, the Swrve sender uses the currency of the whole purchase.
   */
  currency?: string | null
  category?: string | null
  variant?: string | null
  coupon?: string | null
}
