/**
 * Finds the first exact match; missing entries or a null code give undefined.
 */
export function findByCode<Entry extends { code: string }>(
  entries: readonly Entry[] | null | undefined,
  code: string | null | undefined,
): Entry | undefined {
  return entries?.find((entry) => entry.code === code)
}
