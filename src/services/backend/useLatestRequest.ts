import { useState } from 'react'
import { useLatestTurn } from '#/packages/address-feature/core/useLatestTurn'

type Outcome<Data> = { data: Data; error?: undefined } | { data?: undefined; error: Error }

type RequestState<Data> = {
  /** The last answer; it outlasts later requests until one of them succeeds. */
  data?: Data
  /** The failure of the latest request. */
  error?: Error
  loading: boolean
  called: boolean
}

const toError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)))

const UNASKED = { loading: false, called: false }

/** The state of requests made on demand, of which only the latest counts. */
export function useLatestRequest<Data>() {
  const [state, setState] = useState<RequestState<Data>>(UNASKED)
  const startTurn = useLatestTurn()

  /** Never rejects. Gives nothing when a later request has taken over or the caller has unmounted. */
  async function track(request: Promise<Data>): Promise<Outcome<Data> | undefined> {
    const isLatest = startTurn()
    setState(({ data }) => ({ data, loading: true, called: true }))

    const outcome = await request.then<Outcome<Data>, Outcome<Data>>(
      (data) => ({ data }),
      (thrown) => ({ error: toError(thrown) }),
    )
    if (!isLatest()) return undefined
    setState(({ data }) => ({ data, ...outcome, loading: false, called: true }))
    return outcome
  }

  /** Forgets the last answer or failure, and one that is still to come. */
  function reset() {
    startTurn()
    setState(UNASKED)
  }

  return [track, state, reset] as const
}
