import isEqual from 'lodash/isEqual'
import { useState } from 'react'

/** Keeps a value's identity for as long as its dependencies (by default, itself) stay deeply equal. */
export function useDeepCompareMemo<Value>(
  source: Value | (() => Value),
  dependencies?: readonly unknown[],
): Value {
  const value = source instanceof Function ? source() : source
  const current = { value, snapshot: dependencies ?? value }
  const [kept, setKept] = useState(current)

  if (isEqual(kept.snapshot, current.snapshot)) return kept.value
  setKept(current)
  return value
}
