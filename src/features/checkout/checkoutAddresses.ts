import { isOnSite } from '#/features/web-pages/isOnSite'
import { isAboutUs } from '#/features/web-pages/openOutside'
import { withoutBridgeFragment } from '#/features/web-pages/withoutBridgeFragment'
import { withoutFragment } from '#/features/web-pages/withoutFragment'
import { settings } from '#/platform/settings'
import { system } from '#/platform/system'
import type { NavigationState } from '#/platform/web-view/types'
import { paymentReturnPath, returningBaskets } from './paymentReturn'

/** What every checkout page must be loaded with. `fragment` is the bridge fragment, "#" included. */
export type AppData = { site: string; basketId: string; fragment: string }

const DETAILS_PATH = '/nativeAppCheckout/details'
const PAYMENT_PATH = '/nativeAppCheckout/payment'
const HOSTED_REDIRECT_PATH = '/checkoutshopper/checkoutPaymentRedirect'
const EDENRED_AUTH_SCOPE = 'openid edg-xp-mealdelivery-api offline_access'

const basketPart = ({ basketId, fragment }: AppData) => `basketId=${encodeURIComponent(basketId)}${fragment}`

const withFragment = (address: string, { fragment }: AppData) => withoutFragment(address) + fragment

export const checkoutAddress = (data: AppData) => `${data.site}${DETAILS_PATH}?${basketPart(data)}`

const isOnHost = (address: string, hosts: string[]) =>
  hosts.some((host) => isOnSite(address, `https://${host}`))

function needsSystemBrowser(address: string): boolean {
  if (isOnHost(address, settings.ADYEN_CHECKOUT_HOSTS))
    return new URL(address).pathname.startsWith(HOSTED_REDIRECT_PATH)
  return system.os === 'ios' && isOnHost(address, settings.LINE_PAY_HOSTS)
}

export const isPayconiq = (address: string) => address.toLowerCase().startsWith('bepgenapp')

function isEdenredReturn(address: string): boolean {
  try {
    return decodeURIComponent(address).includes(`scope=${EDENRED_AUTH_SCOPE}`)
  } catch {
    return false
  }
}

/** Edits the address as a text. A parser would re-encode the scope's spaces, and the site would not know the scope. */
function endingInBasketPart(address: string, data: AppData): string {
  const [page, query = ''] = withoutFragment(address).split(/\?([^]*)/)
  const others = query.split('&').filter((parameter) => parameter && !/^basketId(=|$)/.test(parameter))
  return `${page}?${[...others, basketPart(data)].join('&')}`
}

export type Destination = 'outcome' | 'passage' | 'site' | 'outside' | 'app'

/** The site's page that says how a payment has ended, whichever of its checkouts the bank returns to. */
const OUTCOME_PATH = /^\/(nativeAppCheckout|checkout)\/processing/
/** The site's page that hands the customer on, to a bank or from there to the outcome. */
const PASSAGE_PATH = /^\/form\/resolve/
const NO_APP = /^(about|blob|content|data|file|javascript|mailto|sms|tel):/i

/** Where an address takes the customer, as far as a payment is concerned. */
export function destinationOf(address: string, site: string): Destination | undefined {
  if (isAboutUs(address)) return undefined
  if (isOnSite(address, site)) {
    const { pathname } = new URL(address)
    if (OUTCOME_PATH.test(pathname)) return 'outcome'
    return PASSAGE_PATH.test(pathname) ? 'passage' : 'site'
  }
  if (/^https?:/i.test(address) && !needsSystemBrowser(address)) return 'outside'
  return NO_APP.test(address) ? undefined : 'app'
}

/** A failed page is asked for by its address: iOS would reload the page before it, such as the payment form. */
export const retryAddress = (address: string, data: AppData) =>
  isOnSite(address, data.site) ? withFragment(address, data) : address

export type LoadVerdict =
  | { kind: 'open-outside' | 'open-intent' | 'open-payconiq' | 'validate' }
  | { kind: 'load-instead'; address: string }

/** A bank that the site redirects to inherits the bridge fragment, and must load without it. */
function judgeOutsideLoad(address: string): LoadVerdict {
  if (address.startsWith('intent://')) return { kind: 'open-intent' }
  const bare = withoutBridgeFragment(address)
  return bare !== address && /^https?:/i.test(address)
    ? { kind: 'load-instead', address: bare }
    : { kind: 'validate' }
}

export function judgeLoad(address: string, data: AppData): LoadVerdict {
  if (needsSystemBrowser(address)) return { kind: 'open-outside' }
  if (isPayconiq(address)) return { kind: 'open-payconiq' }
  if (!isOnSite(address, data.site)) return judgeOutsideLoad(address)

  const lacksBasket = isEdenredReturn(address) && !address.includes(basketPart(data))
  const wanted = lacksBasket ? endingInBasketPart(address, data) : withFragment(address, data)
  return wanted === address ? { kind: 'validate' } : { kind: 'load-instead', address: wanted }
}

export const isPaymentStep = (address: string, { site }: AppData) =>
  isOnSite(address, site) && new URL(address).pathname === PAYMENT_PATH

const hasBasket = (url: URL, { basketId }: AppData) => url.searchParams.get('basketId') === basketId

/** The address to load in place of a checkout page that is loading without the current basket or fragment. */
export function correctedAddress(
  { url: address, loading }: NavigationState,
  data: AppData,
): string | undefined {
  if (!loading || !isOnSite(address, data.site)) return undefined
  const url = new URL(address)
  if (url.pathname !== DETAILS_PATH && url.pathname !== PAYMENT_PATH) return undefined
  if ((!data.basketId || hasBasket(url, data)) && url.hash === data.fragment) return undefined

  // A placed order has left the app without a basket, while its tracker still goes by the old one.
  if (data.basketId) url.searchParams.set('basketId', data.basketId)
  return withFragment(url.href, data)
}

/** Coming back from a payment service, iOS would show the payment page frozen as it was left. */
export function isRestoredPaymentPage(page: NavigationState, data: AppData): boolean {
  const isGoingBack =
    page.loading && page.canGoBack && page.canGoForward && page.navigationType === 'backforward'
  if (!isGoingBack || !data.basketId || !isOnSite(page.url, data.site)) return false
  const url = new URL(page.url)
  return url.pathname === PAYMENT_PATH && hasBasket(url, data) && url.hash === data.fragment
}

/**
 * The page that a payment app's link back into the app stands for. A customer can open an earlier basket's link
 * again, and the tracker of its order would pass for this one's.
 */
export function paymentReturnAddress(link: string, data: AppData): string | undefined {
  const path = paymentReturnPath(link)
  if (path === undefined) return undefined
  const isThisBasket = returningBaskets(link).every((id) => id === data.basketId)
  return isThisBasket ? withFragment(data.site + path, data) : undefined
}
