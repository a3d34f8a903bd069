import { useEffect, useEffectEvent } from 'react'
import { useLatestTurn } from '#/packages/address-feature/delivery-search/useLatestTurn'

/** For work in several steps that must stop once the customer has started anew or left the screen. */
export function useLatestAttempt() {
  const begin = useLatestTurn()
  const abandon = () => void begin()

  const onLeave = useEffectEvent(abandon)
  useEffect(() => () => onLeave(), [])

  return { begin, abandon }
}
