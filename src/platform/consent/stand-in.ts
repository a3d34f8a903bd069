import { ConsentOverlay } from './ConsentOverlay'
import { localConsent, OPTIONAL_CATEGORIES } from './localConsent'
import type { ConsentManager } from './types'

const subscriptions: (() => void)[] = []

export const consentManager: ConsentManager = {
  async startSDK({ autoShowBanner }) {
    await localConsent.start(autoShowBanner)
    return { status: true }
  },
  shouldShowBanner() {
    const { isStarted, granted } = localConsent.get()
    return Promise.resolve(isStarted && granted === null)
  },
  showBannerUI: localConsent.openBanner,
  showPreferenceCenterUI: localConsent.openBanner,
  getATTStatus: () => Promise.resolve('authorized'),
  showConsentUI: () => Promise.resolve(),
  getConsentStatusForCategory: (id) => Promise.resolve(localConsent.statusOf(id)),
  setBroadcastAllowedValues: () => undefined,
  listenForConsentChanges(id, listener) {
    let status = localConsent.statusOf(id)
    subscriptions.push(
      localConsent.subscribe(() => {
        if (localConsent.statusOf(id) === status) return
        status = localConsent.statusOf(id)
        listener(status)
      }),
    )
  },
  stopListeningForConsentChanges() {
    for (const unsubscribe of subscriptions.splice(0)) unsubscribe()
    localConsent.stop()
  },
  getOTConsentJSForWebView() {
    const groups = OPTIONAL_CATEGORIES.map(({ id }) => `${id}:${localConsent.statusOf(id)}`).join(',')
    return Promise.resolve(`var OTExternalConsent = ${JSON.stringify({ groups })}`)
  },
  Overlay: ConsentOverlay,
}
