/*
 * Holds the ways out of an outage: a call or store locator, the website and the app's store
 * listing. Each function tries its preferred way first and falls back to another.
 */
import { openStoreListing, storeAppId } from '#/features/prompts/storeListing'
import { inAppBrowser } from '#/platform/in-app-browser'
import { settings } from '#/platform/settings'
import { system } from '#/platform/system'
import { getCountryConfig } from '#/services/market/currentMarket'
import { callNumber } from '#/services/outside-links/callNumber'
import { openUrl } from '#/services/outside-links/openUrl'

/** Markets without a hotline send the customer to find a store's own number. */
const STORE_LOCATOR_PATHS: Partial<Record<string, string>> = {
  SG: '/storelocator',
  JP: '/store-finder',
  FR: '/trouver-son-vantaros',
  NL: '/winkels',
  DE: '/store',
  BE: '/nl/winkels',
  LU: '/magasins',
  MY: '/locate-us',
  TW: '/locate-us',
}

/**
 * The site must come without a trailing slash, or the path would start with two.
 */
export const outagePageOf = (site: string) => `${site}/oops-app`

export function callVantaros(market: string): void {
  const hotline = settings.HOTLINE_NUMBERS[market]
  const site = settings.MARKET_SITE_URLS[market]
  const locator = STORE_LOCATOR_PATHS[market]
  // The locator wins over a hotline. Without a site address the hotline is still tried, and with
  // neither nothing happens.
  if (locator && site) openUrl(site + locator)
  else if (hotline) callNumber(hotline)
}

export async function goToVantarosWebsite(site: string, inApp: boolean): Promise<void> {
  const page = outagePageOf(site)
  try {
    // The await before open matters: without it, a failed opening would escape the catch and the
    // fallback would not run.
    if (inApp && (await inAppBrowser.isAvailable())) return await inAppBrowser.open(page)
  } catch {
    // The system's browser can still show the page.
  }
  openUrl(page)
}

export function goToAppStore(market: string): void {
  // NZ has its own listing, and other markets share 'main'. Where none is set for this system, the
  // app id from the market's configuration is used.
  const listing = settings.OUTAGE_STORE_LISTING_URLS?.[market === 'NZ' ? 'NZ' : 'main'][system.os]
  if (listing) openUrl(listing)
  else void openStoreListing(storeAppId(getCountryConfig(market)))
}
