import OneTrust, { OTDevicePermission } from 'react-native-onetrust-cmp'
import type { ConsentManager } from './types'

// The SDK's own stop call leaves the script-side subscriptions in place.
const subscriptions: { remove: () => void }[] = []

export const consentManager: ConsentManager = {
  async startSDK({ storageLocation, domainIdentifier, language, countryCode, autoShowBanner }) {
    const result = await OneTrust.startSDK(
      storageLocation,
      domainIdentifier,
      language,
      { countryCode },
      autoShowBanner,
    )
    return { status: 'status' in result && Boolean(result.status) }
  },
  shouldShowBanner: () => OneTrust.shouldShowBanner(),
  showBannerUI: () => OneTrust.showBannerUI({}),
  showPreferenceCenterUI: () => OneTrust.showPreferenceCenterUI({}),
  getATTStatus: async () => String(await OneTrust.getATTStatus()),
  showConsentUI: () => OneTrust.showConsentUI(OTDevicePermission.IDFA),
  getConsentStatusForCategory: (categoryId) => OneTrust.getConsentStatusForCategory(categoryId),
  setBroadcastAllowedValues: (categoryIds) => OneTrust.setBroadcastAllowedValues(categoryIds),
  listenForConsentChanges(categoryId, listener) {
    subscriptions.push(OneTrust.listenForConsentChanges(categoryId, (_, status) => listener(status)))
  },
  stopListeningForConsentChanges() {
    if (subscriptions.length === 0) return
    for (const subscription of subscriptions.splice(0)) subscription.remove()
    OneTrust.stopListeningForConsentChanges()
  },
  getOTConsentJSForWebView: () => OneTrust.getOTConsentJSForWebView(),
  Overlay: () => null,
}
