import { useRef } from 'react'

/** For work of which only the latest counts. Starting a turn gives a test of whether it is still the latest. */
export function useLatestTurn() {
  const latest = useRef<symbol>(undefined)

  return function startTurn() {
    const turn = Symbol()
    latest.current = turn
    return () => latest.current === turn
  }
}
