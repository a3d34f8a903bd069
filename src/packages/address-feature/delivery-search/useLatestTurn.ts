import { useEffect, useRef } from 'react'

/**
 * For work of which only the latest counts. Starting a turn gives a test of whether it is still the latest.
 * The last turn ends with the caller.
 */
export function useLatestTurn() {
  const latest = useRef<symbol>(undefined)
  useEffect(
    () => () => {
      latest.current = undefined
    },
    [],
  )

  return function startTurn() {
    const turn = Symbol()
    latest.current = turn
    return () => latest.current === turn
  }
}
