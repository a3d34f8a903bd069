import type { RootState } from './rootReducer'

let readState: (() => RootState) | undefined

/** The latest state, for code outside the screen tree; nothing before the store exists. */
export function getState(): RootState | undefined {
  return readState?.()
}

export function setStateSource(source: () => RootState): void {
  readState = source
}
