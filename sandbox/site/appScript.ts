import { SITE_COOKIE } from '../chain/siteCookie'

/** What every page's script can use: `$` to find an element, and `app` to deal with the app around it. */
export const appScript = `
const $ = (selector) => document.querySelector(selector)

const app = {
  /** The bridge data: the fragment's record, over whatever the app set as globals. */
  bridge: (() => {
    const globals = Object.entries(window).filter(([name]) => /^(nativeApp|OTExternalConsent)/.test(name))
    let record
    try {
      const bytes = atob(location.hash.slice(1).replaceAll('-', '+').replaceAll('_', '/'))
      record = JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes, (byte) => byte.charCodeAt(0))))
    } catch {}
    return { ...Object.fromEntries(globals), ...record }
  })(),

  post(message) {
    // With Apple Pay on, iOS gives the page only its own handler.
    const view = window.ReactNativeWebView ?? window.webkit?.messageHandlers?.ReactNativeWebView
    view?.postMessage(typeof message === 'string' ? message : JSON.stringify(message))
  },

  track: (event, fields) => app.post({ type: 'tracking', data: { event, ...fields } }),

  /** The fragment goes along within this site, and never to another. */
  go(address, { replace = false } = {}) {
    const url = new URL(address, location.href)
    if (url.origin === location.origin) url.hash = location.hash
    location[replace ? 'replace' : 'assign'](url.href)
  },

  /** Posts JSON to this site and gives its answer. */
  async send(path, body) {
    const response = await fetch(path, { method: 'POST', body: JSON.stringify(body) })
    if (!response.ok) throw new Error(path + ' answered ' + response.status)
    return response.json()
  },
}

app.track('Page View', { 'Full Page Url': location.href })

// On iOS the app cannot empty the cookies of a session that has ended, so there the site ends its own.
if (app.bridge.nativeAppPlatform === 'iOSApp' && app.bridge.nativeAppLoggedIn === false) {
  if (document.cookie.includes('${SITE_COOKIE}=')) {
    document.cookie = '${SITE_COOKIE}=; Path=/; Max-Age=0'
    location.reload()
  }
}
`
