/*
 * Keeps the native launch screen up until `hide`, then settles `hidden` once the processor is
 * idle. A promise settles once, so repeated calls change nothing.
 */
import * as SplashScreen from 'expo-splash-screen'
import type { Splash } from './types'

let settle: () => void
const hidden = new Promise<void>((resolve) => (settle = resolve))

export const splash: Splash = {
  hold() {
    SplashScreen.setOptions({ fade: true })
    void SplashScreen.preventAutoHideAsync()
  },
  hide() {
    SplashScreen.hide()
    requestIdleCallback(() => settle())
  },
  hidden,
}
