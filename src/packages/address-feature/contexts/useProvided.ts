import { type Context, use } from 'react'

/** Reads a context that has no sensible default. */
export function useProvided<Value>(context: Context<Value | undefined>): Value {
  const value = use(context)
  if (value === undefined) throw new Error('The address package is used outside its providers')
  return value
}
