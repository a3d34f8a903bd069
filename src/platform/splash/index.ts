/*
 * Covers the page with a fixed element until `hide`, which removes it and settles `hidden` at
 * once, without waiting for idle time.
 */
import { isFrameHost } from '#/platform/simulator/isFrameHost'
import { SPLASH_COLOUR } from './splashColour'
import type { Splash } from './types'

const cover = document.createElement('div')
cover.dataset.testid = 'splash'
cover.style.cssText = `position: fixed; inset: 0; z-index: 1; background: ${SPLASH_COLOUR}`

let settle: () => void
const hidden = new Promise<void>((resolve) => (settle = resolve))

export const splash: Splash = {
  hold() {
    // A window that only holds the frame gets no cover, since the app runs inside the frame.
    if (!isFrameHost) document.body.append(cover)
  },
  hide() {
    cover.remove()
    settle()
  },
  hidden,
}
