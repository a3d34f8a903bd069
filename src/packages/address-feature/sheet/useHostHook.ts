/**
 * Runs a hook that the host handed over, which must be the same one on every draw.
 * The compiler skips any function that does this, so doing it here keeps the caller memoised.
 */
export function useHostHook<Result>(useHook: () => Result): Result {
  'use no memo'
  return useHook()
}
