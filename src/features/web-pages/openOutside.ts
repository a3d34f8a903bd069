import { openUrl } from '#/services/outside-links/openUrl'
import { withoutBridgeFragment } from './withoutBridgeFragment'

/** Opens a web view's address outside the app, less the bridge record, which may hold the access token. */
export function openOutside(address: string): void {
  openUrl(withoutBridgeFragment(address))
}

/** The company's own pages belong in the browser. */
export const isAboutUs = (address: string) => address.includes('about-us')
