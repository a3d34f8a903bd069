import { isAction } from '@reduxjs/toolkit'

/** Like `createAction`, for the creators whose fields sit on the action itself instead of in a `payload`. */
export function createFieldAction<Type extends string, Args extends unknown[], Fields extends object>(
  type: Type,
  toFields: (...args: Args) => Fields,
) {
  const creator = (...args: Args) => ({ type, ...toFields(...args) })
  const match = (action: unknown): action is ReturnType<typeof creator> =>
    isAction(action) && action.type === type
  return Object.assign(creator, { type, match })
}
