import { type MouseEvent, type PointerEvent, useRef, useState } from 'react'
import type { Pixel } from './webMercator'

type Handlers = { onTap: (event: MouseEvent<HTMLElement>) => void; onDrop?: (moved: Pixel) => void }

const AT_REST: Pixel = { x: 0, y: 0 }
const TAP_TOLERANCE = 4

/** Tells a tap from a drag. `moved` is how far the drag in progress has come; without `onDrop` it stays put. */
export function useDrag({ onTap, onDrop }: Handlers) {
  const start = useRef<Pixel>(undefined)
  const [moved, setMoved] = useState(AT_REST)

  function travelled({ clientX, clientY }: PointerEvent): Pixel | undefined {
    return start.current && { x: clientX - start.current.x, y: clientY - start.current.y }
  }

  function rest() {
    start.current = undefined
    setMoved(AT_REST)
  }

  const listeners = {
    onPointerDown(event: PointerEvent<HTMLElement>) {
      event.stopPropagation()
      event.currentTarget.setPointerCapture(event.pointerId)
      start.current = { x: event.clientX, y: event.clientY }
    },
    onPointerMove(event: PointerEvent) {
      if (onDrop) setMoved(travelled(event) ?? AT_REST)
    },
    onPointerUp(event: PointerEvent<HTMLElement>) {
      const distance = travelled(event)
      rest()
      if (!distance) return
      if (Math.hypot(distance.x, distance.y) <= TAP_TOLERANCE) onTap(event)
      else onDrop?.(distance)
    },
    onPointerCancel: rest,
  }
  return { moved, listeners }
}
