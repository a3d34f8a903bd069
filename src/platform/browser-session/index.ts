import { settings } from '#/platform/settings'
import { closeDialog, showDialog, type SystemDialog } from '#/platform/simulator/dialogs'
import type { BrowserSession } from './types'

export const browserSession: BrowserSession = {
  // A browser cannot follow the app's scheme. This page of the sandbox posts its own address instead.
  redirectUrl: () => `${settings.IDENTITY_PROVIDER_URL}/back-to-app`,

  open: (url, redirectUrl) =>
    new Promise((resolve) => {
      const cancel = () => end(null)
      const dialog: SystemDialog = {
        title: new URL(url).host,
        pageUrl: url,
        buttons: [{ text: 'Cancel', onPress: cancel }],
        onDismiss: cancel,
      }

      function hear({ origin, data }: MessageEvent<unknown>) {
        if (origin !== new URL(redirectUrl).origin) return
        if (typeof data === 'string' && data.startsWith(redirectUrl)) end(data)
      }

      function end(returnUrl: string | null) {
        window.removeEventListener('message', hear)
        closeDialog(dialog)
        resolve(returnUrl)
      }

      window.addEventListener('message', hear)
      showDialog(dialog)
    }),
}
