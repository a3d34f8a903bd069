/*
 * Reconciles two halves with the pizza that they make up. Size and crust belong to the whole
 * pizza, so a half that is opened as a product takes them from there. Sauce must suit both halves,
 * so the choice is limited to what both offer in the size, and the preset, the basket line and the
 * picker all start from that shared list.
 */
import { ProductType } from '../menu/menuItemKinds'
import type { IngredientOld } from '../menu/menuRecords'
import { getChangedCrust } from './crusts'
import type { CustomisedItem, MaybeItem, ProductChanges, SwapChange } from './customisedItem'
import { findByCode } from './findByCode'
import { emptyItemData, type ItemData } from './itemData'
import { toSauceElement } from './sauces'
import { getPickerSize, getProductDefaultSize } from './sizes'

type SizeCode = string | null | undefined

const defaultSizeName = (item: CustomisedItem) => getProductDefaultSize(item)?.media?.name ?? ''
/**
 * A size that the half does not have gives an empty list, and so no shared sauces.
 */
const saucesOf = (half: MaybeItem, sizeCode: SizeCode) =>
  findByCode(half?.sizes, sizeCode)?.swaps?.sauces?.ingredients ?? []
const recipeSauceOf = (half: MaybeItem, sizeCode: SizeCode) =>
  findByCode(half?.sizes, sizeCode)?.recipe?.sauce

/** The whole pizza's size, as a change from the half's own default size. */
function getHalfSizeChange(portion: CustomisedItem, half: CustomisedItem): SwapChange | undefined {
  const change = portion.changes?.size
  // The half already comes in the chosen size, so for the half nothing has changed.
  if (change && change.add === half.defaultSize) return undefined
  // With the same default size on both, or none on the half, the pizza's own change fits as it is.
  if (!half.defaultSize || half.defaultSize === portion.defaultSize) return change
  // Without a change, the pizza's default counts as the chosen size: a default of L over a half's
  // S gives add L, remove S.
  return {
    add: change ? change.add : portion.defaultSize,
    remove: half.defaultSize,
    media: {
      add: change ? (change.media?.add ?? null) : defaultSizeName(portion),
      remove: defaultSizeName(half),
    },
  }
}

/** A half's changes when it is opened as a product: its own, on the whole pizza's size and crust. */
export function fixSizeCustomisationDifference(
  portion: MaybeItem,
  half: MaybeItem,
): ProductChanges | undefined {
  if (!portion || !half) return (portion ?? half)?.changes
  // The pizza's crust replaces any on the half, even when the pizza has no crust change.
  const changes = { ...half.changes, size: getHalfSizeChange(portion, half), base: portion.changes?.base }
  // The crust is checked only after the size is set, because it stays only if that size offers it.
  // The sizes are those of the whole pizza.
  return { ...changes, base: getChangedCrust({ ...portion, changes }) }
}

export function getHalfNHalfSharedSauces(
  sizeCode: SizeCode,
  left: MaybeItem,
  right: MaybeItem,
): IngredientOld[] {
  // The entries and their order come from the left half, so swapping the halves can change which
  // sauce is first.
  return saucesOf(left, sizeCode).filter(({ code }) => findByCode(saucesOf(right, sizeCode), code))
}

/** The sauce to start from once both halves are chosen. */
export function getHalfNHalfPresetSauceCode(
  portion: MaybeItem,
  sizeCode: SizeCode,
  left: MaybeItem,
  right: MaybeItem,
  sharedSauces: readonly IngredientOld[],
): string | undefined {
  // An earlier choice comes before the left half's recipe, and that before the right's. If the
  // left recipe has a sauce that the right does not offer, the right's is tried next.
  const preferred = [
    portion?.changes?.sauce?.add,
    recipeSauceOf(left, sizeCode)?.code,
    recipeSauceOf(right, sizeCode)?.code,
  ]
  // A missing code matches no sauce and is passed over. Without any shared sauce the result is
  // undefined.
  return preferred.find((code) => findByCode(sharedSauces, code)) ?? sharedSauces[0]?.code
}

/** A basket line holds the sauce on its halves; this gives it back for the whole pizza. */
export function getHalfNHalfLineSauceChange(
  sizeCode: SizeCode,
  half: MaybeItem,
  otherHalf: MaybeItem,
): { code: string; name: string } | null {
  // A sauce recorded on the half is ignored when the halves share none.
  if (getHalfNHalfSharedSauces(sizeCode, half, otherHalf).length === 0) return null
  const change = half?.changes?.sauce
  // A chosen code wins over the recipe, and that includes the code for no sauce.
  if (change?.add) return { code: change.add, name: change.media?.add ?? '' }
  const sauce = recipeSauceOf(half, sizeCode)
  return sauce ? { code: sauce.code, name: sauce.media?.name ?? '' } : null
}

export function mapMenuItemToPortionSauceItemData(left: MaybeItem, right: MaybeItem) {
  // The halves are bound first, which leaves a function of item and size like the crust picker's.
  return (portion: MaybeItem, sizeCode?: SizeCode): ItemData => {
    const chosen = portion?.changes?.sauce?.add
    // The picker stays empty until the pizza has a sauce, so the preset must be applied before it.
    if (!chosen || portion.type !== ProductType.Portion) return emptyItemData()
    const size = getPickerSize(portion, sizeCode)
    const elements = getHalfNHalfSharedSauces(size?.code, left, right).map(toSauceElement)
    // A chosen sauce that the halves do not share leaves nothing selected; there is no fallback to
    // the first element.
    return { elements, selected: findByCode(elements, chosen) }
  }
}
