import type { ServiceMethod } from '#/ordering/order/orderHeader'

const DELIVERY_PATHS = ['/delivery-address-auto-complete', '/delivery/autocomplete']
const PICKUP_PATHS = ['/pickup-address-auto-complete', '/pickup/autocomplete']

/** Links with these pick a store, save a voucher or name an order, all of which the shortcut would skip. */
const FORBIDDING_PARAMETERS = ['storeNo=', 'vb=', 'order=']

const BARE_ROOT = /^[^?]*:\/\/[a-z.]*\/?(\?|$)/

const containsAny = (link: string, parts: string[]) => parts.some((part) => link.includes(part))

/** The service method of the search that the link opens, in its plain or its "/overlay" form. */
export function serviceMethodFromPath(link: string): ServiceMethod | undefined {
  if (containsAny(link, DELIVERY_PATHS)) return 'Delivery'
  return containsAny(link, PICKUP_PATHS) ? 'Pickup' : undefined
}

/** Whether a customer who came by this link may be started on the menu with their last order. */
export function isDeeplinkAllowed(link: string): boolean {
  if (containsAny(link, FORBIDDING_PARAMETERS)) return false
  return serviceMethodFromPath(link) !== undefined || BARE_ROOT.test(link)
}
