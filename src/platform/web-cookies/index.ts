import { system } from '#/platform/system'
import type { WebCookies } from './types'

export const webCookies: WebCookies = {
  clear() {
    if (system.os === 'ios') return
    // Cookies belong to a host whatever the port, so this page shares them with the sandbox's.
    for (const cookie of document.cookie.split('; ')) {
      document.cookie = `${cookie.split('=')[0]}=; Path=/; Max-Age=0`
    }
  },
}
