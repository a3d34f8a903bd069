import * as SplashScreen from 'expo-splash-screen'
import type { Splash } from './types'

export const splash: Splash = {
  hold() {
    SplashScreen.setOptions({ fade: true })
    void SplashScreen.preventAutoHideAsync()
  },
  hide: () => SplashScreen.hide(),
}
