import { useEffect, useEffectEvent } from 'react'
import { useLatestTurn } from './useLatestTurn'

/** Loads something whenever the subject changes. The outcome for an earlier subject is dropped. */
export function useLoadEffect<Subject, Answer>(
  subject: Subject,
  load: (subject: Subject) => Promise<Answer> | undefined,
  onLoaded: (answer: Answer) => void,
  onFailed: () => void,
): void {
  const startTurn = useLatestTurn()
  const start = useEffectEvent(load)
  const finish = useEffectEvent(onLoaded)
  const fail = useEffectEvent(onFailed)

  useEffect(() => {
    const isLatest = startTurn()
    start(subject)?.then(
      (answer) => isLatest() && finish(answer),
      () => isLatest() && fail(),
    )
  }, [subject, startTurn])
}
