import { dialogQueue, dismissDialog } from '#/platform/simulator/dialogs'
import { simulator } from '#/platform/simulator/simulator'
import type { BackButton } from './types'

// A modal window is drawn beside the app's root; an overlay inside the root listens for the button itself.
const MODAL_WINDOW = 'body > :not(#root) [aria-modal="true"]'

let newestFirst: (() => boolean)[] = []

export const backButton: BackButton = {
  subscribe(listener) {
    newestFirst = [listener, ...newestFirst]
    return () => {
      newestFirst = newestFirst.filter((other) => other !== listener)
    }
  },
  exitApp() {
    simulator.activity.exits += 1
  },
}

simulator.on('back', () => {
  const [dialog] = dialogQueue.value
  if (dialog) {
    dismissDialog(dialog)
  } else if (document.querySelector(MODAL_WINDOW)) {
    // On Android a modal window takes the press as its close request, which a browser spells Escape.
    document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
  } else if (!newestFirst.some((listener) => listener())) {
    backButton.exitApp()
  }
})
