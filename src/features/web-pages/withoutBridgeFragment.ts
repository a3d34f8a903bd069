import { WebViewHelper } from './WebViewHelper'
import { withoutFragment } from './withoutFragment'

// Any bridge record counts, also the account pages' short one: a page keeps the one it was loaded with.
function isBridgeFragment(fragment: string): boolean {
  try {
    return WebViewHelper.decodeURI(fragment).includes('"nativeAppLaunchDarklyID"')
  } catch {
    return false
  }
}

/** Any other fragment stays: a payment service may need its own. */
export function withoutBridgeFragment(address: string): string {
  const bare = withoutFragment(address)
  return isBridgeFragment(address.slice(bare.length + 1)) ? bare : address
}
