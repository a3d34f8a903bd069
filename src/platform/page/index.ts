import type { ViewStyle } from 'react-native'
import type { Page } from './types'

export const page: Page = {
  scrollOffset: () => ({ x: window.scrollX, y: window.scrollY }),

  lockScroll() {
    const { style } = document.body
    const { overflow } = style
    // Whoever locked the page first also unlocks it.
    if (overflow === 'hidden') return () => undefined

    style.overflow = 'hidden'
    return () => {
      style.overflow = overflow
    }
  },

  // React Native's style type has no "fixed", which the browser renderer accepts.
  pinnedToWindow: { position: 'fixed' as string as ViewStyle['position'] },
}
