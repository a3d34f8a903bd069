import type { AnchorRect } from '../portal/measureAnchor'

export type TooltipPosition = 'above' | 'below' | 'left' | 'right'

/** The middle of the target's edge that faces the bubble. */
export function getTooltipPosition({ x, y, width, height }: AnchorRect, position: TooltipPosition) {
  const centre = { top: y + height / 2, left: x + width / 2 }
  const edges = {
    above: { top: y },
    below: { top: y + height },
    left: { left: x },
    right: { left: x + width },
  }
  return { ...centre, ...edges[position] }
}
