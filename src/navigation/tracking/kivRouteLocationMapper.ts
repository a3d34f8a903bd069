import get from 'lodash/get'

/** These routes show pages of the ordering site, which report their own whereabouts. */
const handledByWebView = null

type Location = string | { base: string; parameterPath: string } | typeof handledByWebView

const ROUTE_LOCATIONS = new Map<string | undefined, Location>([
  ['home', '/'],
  ['addressSearchResults', '/delivery-address-search-result'],
  ['confirmAddress', '/confirm-address'],
  ['timedOrder', '/order-time'],
  ['basket', '/basket'],
  ['myAccount', '/my-account'],
  ['storeMenu', '/menu'],
  ['myOrder', '/basket'],
  ['voucherMenu', '/menu/coupon'],
  ['topLevelMenu', '/menu'],
  ['myAccountWebView', handledByWebView],
  ['webView', handledByWebView],
  ['payment', handledByWebView],
  ['halfAndHalf', { base: '/product', parameterPath: 'itemCode' }],
  ['halfAndHalfEdit', { base: '/product', parameterPath: 'lineData.productCode' }],
  ['product', { base: '/product', parameterPath: 'itemCode' }],
  ['editProduct', { base: '/product', parameterPath: 'lineData.productCode' }],
])

/** The path under which the order-event service knows a screen, if it knows it. */
export function kivRouteLocationMapper(routeName: string | undefined, params?: object): string | undefined {
  const location = ROUTE_LOCATIONS.get(routeName)
  if (!location) return undefined
  if (typeof location === 'string') return location

  const code: unknown = get(params, location.parameterPath)
  return typeof code === 'string' && code ? `${location.base}/${code}` : location.base
}
