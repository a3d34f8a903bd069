import { spacing } from '#/theme/standardTheme'

/** In window coordinates. */
export type Rectangle = { left: number; top: number; width: number; height: number }

export type Placement = { top?: number; bottom?: number; left?: number; right?: number }

const MAX_LIST_HEIGHT = 600

/** A list opens away from the window edges that its button is nearest to. */
export function calcDropdownStyles(
  { left, top, width, height }: Rectangle,
  window: { width: number; height: number },
): Placement {
  return {
    ...(top + height / 2 <= window.height / 2
      ? { top: top + height + spacing.medium }
      : { bottom: window.height - top }),
    ...(left + width / 2 <= window.width / 2 ? { left } : { right: window.width - left - width }),
  }
}

/** The list must end inside the safe area, or its last items could never be scrolled into view. */
export function maxListHeight(
  { top, bottom = 0 }: Placement,
  windowHeight: number,
  insets: { top: number; bottom: number },
): number {
  const room = windowHeight - (top === undefined ? bottom + insets.top : top + insets.bottom)
  return Math.min(MAX_LIST_HEIGHT, room)
}

export function fitUnderOrAbove(
  { left, top, width, height }: Rectangle,
  windowHeight: number,
  dialogHeight: number,
) {
  const fitsUnder = top + height + dialogHeight <= windowHeight
  return { top: fitsUnder ? top + height + spacing.medium : top - dialogHeight - spacing.medium, left, width }
}
