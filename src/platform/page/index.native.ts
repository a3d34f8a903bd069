/*
 * Reports no scrolling and locks nothing, so callers need no platform check.
 */
import type { Page } from './types'

export const page: Page = {
  scrollOffset: () => ({ x: 0, y: 0 }),
  lockScroll: () => () => undefined,
  pinnedToWindow: { position: 'absolute' },
}
