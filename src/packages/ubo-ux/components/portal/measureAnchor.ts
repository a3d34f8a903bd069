/*
 * Measures a view and passes on its size and window position, dropping the offsets within its
 * parent.
 */
import type { View } from 'react-native'

/** A view's place in its window. */
export type AnchorRect = { x: number; y: number; width: number; height: number }

export function measureAnchor(anchor: Pick<View, 'measure'>, onMeasured: (rect: AnchorRect) => void) {
  anchor.measure((_parentX, _parentY, width, height, x, y) => onMeasured({ x, y, width, height }))
}
