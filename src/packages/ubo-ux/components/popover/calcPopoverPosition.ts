/*
 * Turns an anchor's place in the window into one vertical and one horizontal offset for a card,
 * chosen by the anchor's centre.
 */
import { Dimensions } from 'react-native'
import { page } from '#/platform/page'
import type { SizeStep } from '../../theme/size'
import type { Theme } from '../../theme/theme'
import type { AnchorRect } from '../portal/measureAnchor'

/** The offsets that open a card from its anchor towards the larger half of the window. */
export function calcPopoverPosition(
  { x, y, width, height }: AnchorRect,
  theme: Theme,
  gapStep: SizeStep = 0,
) {
  const gap = theme.size[gapStep]
  const window = Dimensions.get('window')
  const scroll = page.scrollOffset()
  const opensBelow = y + height / 2 <= window.height / 2
  const alignsLeft = x + width / 2 <= window.width / 2

  // Scroll is added to `top` and `left` but taken from `bottom` and `right`, because those count
  // from the opposite edges.
  return {
    ...(opensBelow ? { top: y + height + gap + scroll.y } : { bottom: window.height - y + gap - scroll.y }),
    ...(alignsLeft ? { left: x + scroll.x } : { right: window.width - x - width - scroll.x }),
  }
}
