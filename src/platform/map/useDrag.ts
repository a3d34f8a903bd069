import { useRef, useState } from 'react'
import type { GestureResponderEvent, ViewProps } from 'react-native'
import type { Pixel } from './webMercator'

type Handlers = {
  /** `point` is measured from the view's top left corner. */
  onTap: (point: Pixel) => void
  onDrop?: (moved: Pixel) => void
}

const AT_REST: Pixel = { x: 0, y: 0 }
const TAP_TOLERANCE = 6

/** Tells a tap from a drag. `moved` is how far the drag in progress has come; without `onDrop` it stays put. */
export function useDrag({ onTap, onDrop }: Handlers) {
  const start = useRef({ onScreen: AT_REST, inView: AT_REST })
  const [moved, setMoved] = useState(AT_REST)

  function travelled({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): Pixel {
    return { x: pageX - start.current.onScreen.x, y: pageY - start.current.onScreen.y }
  }

  const responder: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant({ nativeEvent: { pageX, pageY, locationX, locationY } }) {
      start.current = { onScreen: { x: pageX, y: pageY }, inView: { x: locationX, y: locationY } }
    },
    onResponderMove(event) {
      if (onDrop) setMoved(travelled(event))
    },
    onResponderRelease(event) {
      const distance = travelled(event)
      setMoved(AT_REST)
      if (Math.hypot(distance.x, distance.y) <= TAP_TOLERANCE) onTap(start.current.inView)
      else onDrop?.(distance)
    },
    onResponderTerminate: () => setMoved(AT_REST),
  }
  return { moved, responder }
}
