import { useLatestTurn } from '#/packages/address-feature/delivery-search/useLatestTurn'

/** For work in several steps that must stop once the customer has started anew or left the screen. */
export function useLatestAttempt() {
  const begin = useLatestTurn()
  return { begin, abandon: () => void begin() }
}
