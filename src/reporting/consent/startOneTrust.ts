/*
 * Runs the consent manager for one market and language and passes on what it says. A run starts
 * the SDK, watches the banner, prompts on iOS, reads and follows the categories, and then reports
 * that loading is over. After each wait that matters, `isReleased` is checked so that an ended run
 * adds no more listeners.
 */
import noop from 'lodash/noop'
import { consentManager } from '#/platform/consent/sdk'
import type { ConsentStart } from '#/platform/consent/types'
import { system } from '#/platform/system'
import { CookieCategory } from '#/services/errors/CookieCategory'
import { reportError } from '#/services/errors/reportError'
import { type Consents, NOTHING_GRANTED } from './ConsentContext'

const BANNER_WATCH_INTERVAL_MS = 1000
const CATEGORIES = [
  'StrictlyNecessary',
  'Analytic',
  'Performance',
  'Functional',
  'AdvertAndSocialMedia',
] as const

type ConsentListeners = {
  onConsents: (consents: Consents) => void
  onShowingUI: (isShowing: boolean) => void
  /** Gets the script that tells the ordering site's pages what was granted. */
  onConsentScript: (script: string) => void
  onLoaded: () => void
}

/** Starts the consent manager and keeps the listeners up to date. Gives the function that ends this. */
export function startOneTrust(start: Omit<ConsentStart, 'autoShowBanner'>, listeners: ConsentListeners) {
  // A copy, because the entries are overwritten below and `NOTHING_GRANTED` is shared.
  const consents = { ...NOTHING_GRANTED }
  let isReleased = false
  let bannerTimer: ReturnType<typeof setTimeout> | undefined

  // Asks again every second while the banner is up. The first 'no', or a failed call, ends the
  // chain.
  function watchBanner() {
    consentManager
      .shouldShowBanner()
      .then((isShowing) => {
        if (isReleased) return
        listeners.onShowingUI(isShowing)
        if (isShowing) bannerTimer = setTimeout(watchBanner, BANNER_WATCH_INTERVAL_MS)
      })
      .catch(noop)
  }

  async function handOverScript() {
    try {
      listeners.onConsentScript(await consentManager.getOTConsentJSForWebView())
    } catch (error) {
      void reportError('Flow.Error.Generic', error instanceof Error ? error : { error })
    }
  }

  async function followCategories() {
    await handOverScript()
    consentManager.setBroadcastAllowedValues(CATEGORIES.map((name) => CookieCategory[name]))
    for (const name of CATEGORIES) {
      consents[name] = (await consentManager.getConsentStatusForCategory(CookieCategory[name])) > 0
      // The release has already removed the listeners, so one added after it would stay behind.
      if (isReleased) return
      consentManager.listenForConsentChanges(CookieCategory[name], (status) => {
        void handOverScript()
        consents[name] = status > 0
        // A fresh object each time, since React ignores a state update that passes the same one.
        listeners.onConsents({ ...consents })
      })
    }
    listeners.onConsents({ ...consents })
  }

  async function run() {
    try {
      const { status } = await consentManager.startSDK({ ...start, autoShowBanner: system.os === 'android' })
      if (isReleased) return
      watchBanner()
      if (system.os === 'ios') await promptOnIos()
      if (status) await followCategories()
    } catch (error) {
      void reportError('Flow.Error.Generic', { message: `Error one trust initializing ${String(error)}` })
    }
    // Reached after a failure too, or the app would go on loading.
    if (!isReleased) listeners.onLoaded()
  }

  // Waiting for the next task lets an immediate release cancel the start before the SDK is
  // touched.
  const startTimer = setTimeout(() => void run(), 0)

  return () => {
    isReleased = true
    clearTimeout(startTimer)
    clearTimeout(bannerTimer)
    consentManager.stopListeningForConsentChanges()
    listeners.onShowingUI(false)
  }
}

async function promptOnIos() {
  // The banner is not waited for; its answers arrive through the category listeners.
  if (await consentManager.shouldShowBanner()) consentManager.showBannerUI()
  else if ((await consentManager.getATTStatus()) === 'notDetermined') await consentManager.showConsentUI()
}
