import { useEffect, useEffectEvent } from 'react'
import { useIsRestored } from '#/services/routing/RestoredRoutesContext'

/** Runs what opening the calling screen does to the order. A restored screen has done that already. */
export function useArrival(onArrive: () => void): void {
  const isRestored = useIsRestored()

  const arrive = useEffectEvent(() => {
    if (!isRestored) onArrive()
  })
  useEffect(() => arrive(), [])
}
