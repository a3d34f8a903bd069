import { useEffect, useEffectEvent } from 'react'
import { useIsRestored } from '#/services/routing/RestoredRoutesContext'
import { useAppStore } from '#/state/hooks'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'

/**
 * Runs what opening the calling screen does to the order. A restored screen has done that already, and may
 * lie beneath the menu of a running order; it arrives again only if its order has expired meanwhile.
 */
export function useArrival(onArrive: () => void): void {
  const store = useAppStore()
  const isRestored = useIsRestored()

  const arrive = useEffectEvent(() => {
    if (!isRestored || !selectBasketHeaderData(store.getState())?.serviceMethod) onArrive()
  })
  useEffect(() => arrive(), [])
}
