import { useEffect, useRef } from 'react'

/** Ends the turn before, and gives a test of whether the new one is still the latest. */
export type StartTurn = () => () => boolean

/** For work of which only the latest counts. The last turn ends with the caller. */
export function useLatestTurn(): StartTurn {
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
