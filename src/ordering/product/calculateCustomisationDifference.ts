import type { SwapChange } from './customisedItem'

/** The change that a choice makes to the recipe, which may name none. The recipe's own choice makes none. */
export function calculateCustomisationDifference(
  chosen: { code: string; name?: string | null },
  recipe: { code: string; media?: { name?: string | null } | null } | null | undefined,
  excludedCodes: readonly string[] = [],
): SwapChange | undefined {
  const add = excludedCodes.includes(chosen.code) ? null : chosen.code
  const remove = recipe?.code ?? null
  if (add === remove) return undefined
  return { add, remove, media: { add: chosen.name ?? '', remove: recipe?.media?.name ?? '' } }
}
