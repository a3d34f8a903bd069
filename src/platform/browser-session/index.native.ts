import { openAuthSessionAsync } from 'expo-web-browser'
import type { BrowserSession } from './types'

export const browserSession: BrowserSession = {
  redirectUrl: (appRedirectUrl) => appRedirectUrl,
  async open(url, redirectUrl) {
    const result = await openAuthSessionAsync(url, redirectUrl)
    return result.type === 'success' ? result.url : null
  },
}
