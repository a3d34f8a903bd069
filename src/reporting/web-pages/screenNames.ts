/** The first pattern found in a page's path names it. */
const SCREEN_NAMES: [name: string, pattern: RegExp][] = [
  ['Create Account', /nativeAppCreateAccount/],
  ['Log In', /nativeAppLogin/],
  ['My Details', /nativeAppMyAccount\/details/],
  ['My Password', /nativeAppMyAccount\/password/],
  ['My Payment Details', /nativeAppMyAccount\/payment-details/],
  ['Request an E-Invoice', /nativeAppMyAccount\/invoice/],
  ['Delete Account', /nativeAppMyAccount\/delete/],
  ['My Rewards', /nativeAppMyAccount\/my-rewards/],
  ['Web Menu Category', /menu\/\w/],
  ['Web Menu', /menu/],
  ['Web Basket', /basket/],
  ['Web Product', /product\/\w/],
  ['details', /nativeAppCheckout\/details/],
  ['payment', /nativeAppCheckout\/payment/],
  ['processing', /nativeAppCheckout\/processing/],
  ['tracker', /nativeAppTracker/],
  ['Checkout', /nativeAppCheckout$/],
  ['Checkout My Details Modal', /nativeAppCheckout\/my-details-modal/],
  ['Checkout Address Details Modal', /nativeAppCheckout\/address-details-modal/],
  ['Checkout Instructions Modal', /nativeAppCheckout\/instructions-modal/],
]

/** The name under which a page of the ordering site is reported. Throws when given no valid address. */
export function getScreenName(address: string): string | undefined {
  const { pathname } = new URL(address)
  return SCREEN_NAMES.find(([, pattern]) => pattern.test(pathname))?.[0]
}

export function getScreenClass(screenName: string): string {
  return screenName.toLowerCase().replace(/\s/g, '-')
}
