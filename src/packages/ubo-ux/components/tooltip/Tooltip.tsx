/*
 * Wraps its children and shows a bubble beside them through a portal. The wrapper's measured
 * position is kept as state and handed to the bubble, so nothing is drawn until a measurement has
 * arrived.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { type AnchorRect, measureAnchor } from '../portal/measureAnchor'
import { Portal } from '../portal/Portal'
import { TooltipBubble, type TooltipBubbleProps } from './TooltipBubble'

type Props = TooltipBubbleProps & {
  /** Whether a "tail" tooltip shows; the other kinds follow the pointer. */
  visible?: boolean
  children?: ReactNode
}

export function Tooltip({ visible = true, children, ...bubble }: Props) {
  const wrapper = useRef<View>(null)
  const [target, setTarget] = useState<AnchorRect>()
  const [hovered, setHovered] = useState(false)
  // A missing type follows the pointer just as "plain" does; visible has no effect on either.
  const isShown = bubble.type === 'tail' ? visible : hovered

  const measureTarget = () => {
    if (wrapper.current) measureAnchor(wrapper.current, setTarget)
  }

  // Scrolling moves the target without a new layout.
  useEffect(() => {
    // Measures again each time the bubble is shown, and also when the pointer enters or leaves a
    // "tail" target while its bubble is up.
    if (isShown && wrapper.current) measureAnchor(wrapper.current, setTarget)
  }, [isShown, hovered])

  return (
    <View>
      <View
        ref={wrapper}
        onLayout={measureTarget}
        onPointerEnter={() => setHovered(true)}
        onPointerLeave={() => setHovered(false)}
      >
        {children}
      </View>
      {isShown && target && (
        <Portal anchored>
          <TooltipBubble {...bubble} target={target} />
        </Portal>
      )}
    </View>
  )
}
