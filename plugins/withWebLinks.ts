import type { ConfigPlugin } from 'expo/config-plugins'
import { LINK_TARGETS } from '../src/navigation/links/linkTarget'
import type { CountryConfig } from '../src/platform/configuration-file/schema'

// A link to the menu opens no screen by itself: it brings a product, a category or a voucher.
const LINKED_PATHS = [...LINK_TARGETS.flatMap(({ pieces }) => pieces), 'menu'].map((piece) => `/${piece}`)

/** Claims links to the ordering sites. Each site must also name the app in its "/.well-known" files. */
export const withWebLinks: ConfigPlugin<CountryConfig[]> = (config, markets) => {
  const hosts = [...new Set(markets.map(({ WEB_UBO_URL }) => new URL(WEB_UBO_URL).hostname))]
  // Android would otherwise also catch the outage pages, which the app sends to the browser on purpose.
  const paths = [{ path: '/' }, ...LINKED_PATHS.map((pathPrefix) => ({ pathPrefix }))]
  const data = hosts.flatMap((host) => paths.map((path) => ({ scheme: 'https', host, ...path })))
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: hosts.map((host) => `applinks:${host}`) },
    android: {
      ...config.android,
      intentFilters: [{ action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'], data }],
    },
  }
}
