import type { Action } from '@reduxjs/toolkit'
import { rootReducer, type RootState } from '#/state/rootReducer'

/** The state of a fresh app after these actions, with no flows running. */
export function stateAfter(...actions: Action[]): RootState {
  return actions.reduce(rootReducer, rootReducer(undefined, { type: 'init' }))
}
