import debounce from 'lodash/debounce'
import { useState } from 'react'

const REPEAT_PRESS_MS = 1000
const QUANTITY_SETTLE_MS = 300

const run = (action: () => void) => action()

/** Runs an action at once, and drops those that follow within a second of the last. */
export function useFirstPress() {
  const [firstPress] = useState(() => debounce(run, REPEAT_PRESS_MS, { leading: true, trailing: false }))
  return firstPress
}

/** Runs the last action of a burst, even if a validation has replaced the line in the meantime. */
export function useLastPress() {
  const [lastPress] = useState(() => debounce(run, QUANTITY_SETTLE_MS))
  return lastPress
}
