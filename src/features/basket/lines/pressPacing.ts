import debounce from 'lodash/debounce'
import { useId, useState } from 'react'

const REPEAT_PRESS_MS = 1000
const REMOVAL_PAUSE_MS = 500
const QUANTITY_SETTLE_MS = 300

const run = (action: () => void) => action()

/** Runs an action at once, and drops those that follow within a second of the last. */
export function useFirstPress() {
  const [firstPress] = useState(() => debounce(run, REPEAT_PRESS_MS, { leading: true, trailing: false }))
  return firstPress
}

/** When something was last removed, by the store that holds the basket. */
const lastRemovals = new WeakMap<object, number>()

/** Runs a removal, unless another ran within the last half second: what was next has moved up under the finger. */
export function runRemoval(store: object, remove: () => void) {
  const now = Date.now()
  if (Math.abs(now - (lastRemovals.get(store) ?? 0)) < REMOVAL_PAUSE_MS) return
  lastRemovals.set(store, now)
  remove()
}

/** The last action of each burst, by the line that it is for. */
const lastPresses = new Map<string, () => void>()

const settleSoon = debounce(() => {
  const actions = [...lastPresses.values()]
  lastPresses.clear()
  actions.forEach(run)
}, QUANTITY_SETTLE_MS)

/** Runs the last action of a burst, even if a validation has replaced the line in the meantime. */
export function useLastPress() {
  const line = useId()
  return {
    lastPress(action: () => void) {
      lastPresses.set(line, action)
      settleSoon()
    },
    cancelLastPress: () => lastPresses.delete(line),
  }
}

/** Has the basket take at once what was pressed a moment ago, before somebody acts on it. */
export const settleLastPresses = () => settleSoon.flush()
