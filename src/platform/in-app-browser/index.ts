import noop from 'lodash/noop'
import { showDialog } from '#/platform/simulator/dialogs'
import { simulator } from '#/platform/simulator/simulator'
import type { InAppBrowser } from './types'

export const inAppBrowser: InAppBrowser = {
  isAvailable: async () => true,
  async open(url) {
    simulator.activity.inAppBrowserUrls.push(url)
    showDialog({ title: new URL(url).host, pageUrl: url, buttons: [{ text: 'Close' }], onDismiss: noop })
  },
}
