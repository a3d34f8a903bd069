import type { SwapChange } from './customisedItem'

/** The change that a choice makes to the recipe; nothing when the choice is the recipe's own. */
export function calculateCustomisationDifference(
  chosen: { code: string; name?: string | null },
  recipe: { code: string; media?: { name?: string | null } | null } | null | undefined,
  excludedCodes: readonly string[] = [],
): SwapChange | undefined {
  const add = excludedCodes.includes(chosen.code) ? null : chosen.code
  if (!recipe || recipe.code === add) return undefined
  return { add, remove: recipe.code, media: { add: chosen.name ?? '', remove: recipe.media?.name ?? '' } }
}
