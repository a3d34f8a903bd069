import { useSyncExternalStore } from 'react'

/** A record that changes over time. `getState` gives the same object until the next change. */
export type Observable<State> = {
  getState: () => State
  subscribe: (onChange: () => void) => () => void
}

export function createObservable<State extends object>(initial: State) {
  const listeners = new Set<() => void>()
  let state = initial

  return {
    getState: () => state,
    subscribe(onChange: () => void) {
      listeners.add(onChange)
      return () => void listeners.delete(onChange)
    },
    update: (changes: Partial<State>) => {
      state = { ...state, ...changes }
      listeners.forEach((listener) => listener())
    },
  }
}

/** An observable whose record is worked out from that of another. */
export function derive<Source, State>(
  source: Observable<Source>,
  compute: (source: Source) => State,
): Observable<State> {
  let last: { from: Source; state: State } | undefined

  return {
    subscribe: source.subscribe,
    getState() {
      const from = source.getState()
      if (last?.from !== from) last = { from, state: compute(from) }
      return last.state
    },
  }
}

export function useObserved<State>({ subscribe, getState }: Observable<State>): State {
  return useSyncExternalStore(subscribe, getState)
}
