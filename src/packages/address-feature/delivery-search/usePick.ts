import { useState } from 'react'
import type { AwaitPick } from './deliverySearchTypes'
import { useLatestTurn } from './useLatestTurn'

/**
 * The way from the customer's choice to its store takes several requests. Only one choice is on that way at
 * a time: starting another, or closing the search, ends it wherever it has got to.
 */
export function usePick() {
  const startTurn = useLatestTurn()
  const [isBusy, setIsBusy] = useState(false)

  function startPick() {
    const isLatest = startTurn()
    setIsBusy(false)

    function waitFor<Answer>(request: Promise<Answer>) {
      if (isLatest()) setIsBusy(true)
      return request.finally(() => isLatest() && setIsBusy(false))
    }
    return { isLatest, waitFor }
  }

  const awaitPick: AwaitPick = (request, onAnswer) => {
    const { isLatest, waitFor } = startPick()
    void waitFor(request).then((answer) => isLatest() && onAnswer(answer))
  }

  return { isBusy, startPick, awaitPick }
}
