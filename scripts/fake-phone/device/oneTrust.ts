/*
 * Plays the consent SDK around a single flag: until the banner is accepted, only the strictly
 * necessary category counts as granted.
 */
import { CookieCategory } from '../../../src/services/errors/CookieCategory'
import { sleep } from './clock'
import { device, emit } from './host'
import { resolving } from './lenient'

let isAccepted = false

/** Its banner stays unanswered until `acceptConsentBanner`. */
export const OneTrust = {
  startSDK: () => sleep(device.roundTripMs).then(() => ({ status: 'success' })),
  shouldShowBanner: async () => !isAccepted,
  getConsentStatusForCategory: async (id: string) =>
    Number(isAccepted || id === CookieCategory.StrictlyNecessary),
  getOTConsentJSForWebView: resolving('var OTExternalConsent = {}'),
}

export function acceptConsentBanner() {
  // Set before the events go out, so a listener that asks for a status gets the new one.
  isAccepted = true
  for (const id of Object.values(CookieCategory)) emit(id, 1)
}
