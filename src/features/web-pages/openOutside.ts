import { withoutFragment } from '#/reporting/web-pages/withoutFragment'
import { openUrl } from '#/services/outside-links/openUrl'
import { WebViewHelper } from './WebViewHelper'

// Any bridge record counts, not just the latest: a page keeps the one it was loaded with.
function isBridgeFragment(fragment: string): boolean {
  try {
    return WebViewHelper.decodeURI(fragment).includes('"nativeAppStartupData"')
  } catch {
    return false
  }
}

/** Opens a web view's address outside the app, less the bridge record, which may hold the access token. */
export function openOutside(address: string): void {
  const bare = withoutFragment(address)
  openUrl(isBridgeFragment(address.slice(bare.length + 1)) ? bare : address)
}

/** The company's own pages belong in the browser. */
export const isAboutUs = (address: string) => address.includes('about-us')
