import { useLayoutEffect, useRef } from 'react'

/**
 * A stable reader of the value of the last draw. Report functions built on it keep their identity, so an effect
 * that depends on one does not report again merely because the basket changed.
 */
export function useLatest<Value>(value: Value): () => Value {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return () => latest.current
}
