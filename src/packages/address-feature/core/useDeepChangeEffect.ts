import isEqual from 'lodash/isEqual'
import { useEffect, useRef } from 'react'

/** Runs after the first draw, and after each draw in which the content of `value` is new. */
export function useDeepChangeEffect(value: unknown, effect: () => void) {
  const last = useRef<{ value: unknown }>(undefined)

  useEffect(() => {
    if (last.current && isEqual(last.current.value, value)) return
    last.current = { value }
    effect()
  })
}
