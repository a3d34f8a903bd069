import { useEffect, useEffectEvent } from 'react'

/** Loads something whenever the subject changes. The outcome for an earlier subject is dropped. */
export function useLoadEffect<Subject, Answer>(
  subject: Subject,
  load: (subject: Subject) => Promise<Answer> | undefined,
  onLoaded: (answer: Answer) => void,
  onFailed: () => void,
): void {
  const start = useEffectEvent(load)
  const finish = useEffectEvent(onLoaded)
  const fail = useEffectEvent(onFailed)

  useEffect(() => {
    let isCurrent = true
    start(subject)?.then(
      (answer) => isCurrent && finish(answer),
      () => isCurrent && fail(),
    )
    return () => {
      isCurrent = false
    }
  }, [subject])
}
