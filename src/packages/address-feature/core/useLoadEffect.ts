import { useEffect, useEffectEvent } from 'react'

/** Loads something whenever the subject changes. An answer for an earlier subject is dropped. */
export function useLoadEffect<Subject, Answer>(
  subject: Subject,
  load: (subject: Subject) => Promise<Answer> | undefined,
  onLoaded: (answer: Answer) => void,
): void {
  const start = useEffectEvent(load)
  const finish = useEffectEvent(onLoaded)

  useEffect(() => {
    let isCurrent = true
    void start(subject)?.then((answer) => {
      if (isCurrent) finish(answer)
    })
    return () => {
      isCurrent = false
    }
  }, [subject])
}
