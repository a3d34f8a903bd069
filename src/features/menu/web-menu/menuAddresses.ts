import { isOnSite } from '#/features/web-pages/isOnSite'
import { settings } from '#/platform/settings'

const MENU_PATHS = ['/menu', '/basket', '/product']

/** Binds an address to the order. The timestamp makes every result a new page to load. */
export function updateUrl(address: string, orderId: string, fragment: string): string {
  const url = new URL(address)
  url.searchParams.set('basketId', orderId)
  url.searchParams.set('timestamp', String(Date.now()))
  url.hash = fragment
  return url.href
}

/** Compares the origin, too: the text alone would also admit "https://site.example.evil.test". */
export const beginsWith = (address: string, prefix: string) =>
  address.startsWith(prefix) && isOnSite(address, prefix)

/** Whether this is a page of the site that does not know the order yet. */
export function lacksBasketId(address: string, site: string, orderId: string): boolean {
  return beginsWith(address, site) && new URL(address).searchParams.get('basketId') !== orderId
}

export function isMenuPage(address: string, site: string, nutritionUrl: string): boolean {
  const prefixes = [settings.RECAPTCHA_URL, ...MENU_PATHS.map((path) => site + path), nutritionUrl]
  return prefixes.some((prefix) => beginsWith(address, prefix))
}
