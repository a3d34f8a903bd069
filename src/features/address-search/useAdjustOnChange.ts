import isEqual from 'lodash/isEqual'
import { useState } from 'react'

/**
 * Runs `adjust` during the first draw and each draw in which the content of `value` is new, so that no
 * frame shows the outdated state. It may only set state of the calling component.
 */
export function useAdjustOnChange(value: unknown, adjust: () => void) {
  const [seen, setSeen] = useState<{ value: unknown }>()

  if (!seen || !isEqual(seen.value, value)) {
    setSeen({ value })
    adjust()
  }
}
