import { originOf } from '#/platform/web-view/originOf'

/**
 * Whether an address, or a message's origin, has the scheme, host and port of a site.
 * A text prefix would not do: "https://site.example@evil.test" begins with "https://site.example".
 */
export function isOnSite(address: string, site: string): boolean {
  const origin = originOf(address)
  return origin !== 'null' && origin === originOf(site)
}
