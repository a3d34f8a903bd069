import {
  getCustomTabsSupportingBrowsersAsync,
  openBrowserAsync,
  WebBrowserPresentationStyle,
} from 'expo-web-browser'
import { system } from '#/platform/system'
import type { InAppBrowser } from './types'

export const inAppBrowser: InAppBrowser = {
  async isAvailable() {
    if (system.os === 'ios') return true
    const { servicePackages } = await getCustomTabsSupportingBrowsersAsync()
    return servicePackages.length > 0
  },
  async open(url) {
    await openBrowserAsync(url, {
      showTitle: false,
      dismissButtonStyle: 'close',
      presentationStyle: WebBrowserPresentationStyle.PAGE_SHEET,
    })
  },
}
