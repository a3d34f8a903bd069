import noop from 'lodash/noop'
import { simulator } from '#/platform/simulator/simulator'
import type { Clipboard } from './types'

export const clipboard: Clipboard = {
  async copy(text) {
    simulator.activity.clipboard = text
    // The computer's own clipboard is a courtesy, and a browser may refuse it.
    await navigator.clipboard?.writeText(text).catch(noop)
  },
}
