import { useState } from 'react'
import { useLatestTurn } from '../core/useLatestTurn'
import type { AwaitPick, StartPick } from './deliverySearchTypes'

/**
 * The way from what the customer types or chooses to its store takes several requests. Only one thing is on that
 * way at a time: starting another, or closing the search, ends it wherever it has got to.
 */
export function usePick() {
  const startTurn = useLatestTurn()
  const [isBusy, setIsBusy] = useState(false)

  const startPick: StartPick = () => {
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
