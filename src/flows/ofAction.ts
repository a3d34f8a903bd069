import type { Action } from '@reduxjs/toolkit'
import { filter } from 'rxjs'

type Creator = ((...args: never[]) => Action) & { type: string }

/** Lets through the actions of these creators, with their types. */
export function ofAction<Creators extends Creator[]>(...creators: Creators) {
  return filter((action: Action): action is ReturnType<Creators[number]> =>
    creators.some(({ type }) => type === action.type),
  )
}
