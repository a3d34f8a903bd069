import partition from 'lodash/partition'
import times from 'lodash/times'
import { translator } from '#/services/language/translator'
import type { OptionSet } from '../menu/menuCategory'
import { type CustomisedItem, type IngredientChange, type MaybeItem, NO_SAUCE } from './customisedItem'
import { findByCode } from './findByCode'
import { emptyItemData, type ItemData } from './itemData'
import { getProductSize } from './sizes'

// Options are the sauces of anything but pizza, such as dips. They fill numbered slots, one unit a slot.

/** The chosen size, else the first that has any: a menu may list them with one size only. */
function sizeWithOptions(item: MaybeItem) {
  const chosen = getProductSize(item)
  return chosen?.swaps?.options ? chosen : item?.sizes?.find((size) => size.swaps?.options)
}

/** Each code as often as its quantity says. */
export function toUnitCodes(entries: readonly { code: string; quantity: number }[]): string[] {
  return entries.flatMap(({ code, quantity }) => times(quantity, () => code))
}

export function getProductNonPizzaSauces(item: MaybeItem): OptionSet | undefined {
  const size = sizeWithOptions(item)
  if (!size?.swaps?.options) return undefined
  const { ingredients, rule } = size.swaps.options
  return {
    options: ingredients.map(({ code, price, media }) => ({ code, price, name: media?.name ?? '' })),
    defaultOptions: (size.recipe?.options ?? [])
      .filter(({ quantity }) => quantity > 0)
      .map(({ ingredient, quantity }) => ({ code: ingredient.code, quantity })),
    minOptions: rule?.min ?? undefined,
    maxOptions: rule?.max ?? undefined,
  }
}

/** The codes that the item's option changes put into its slots. */
export function getEditedProductNonPizzaSauces(item: MaybeItem): string[] {
  const added = item?.changes?.options?.filter(({ action }) => action === 'Add') ?? []
  return partition(added, ({ quantity }) => quantity === 1).flatMap(toUnitCodes)
}

/** Whether the slot lies beyond those that must be filled. */
function isMinRuleSatisfied(item: MaybeItem, slotIndex: number): boolean {
  return slotIndex >= (sizeWithOptions(item)?.swaps?.options?.rule?.min ?? 0)
}

export function mapMenuItemToNonPizzaSauceItemData(
  selectedCode: string | null | undefined,
  slotIndex: number,
) {
  return (item: MaybeItem): ItemData => {
    const options = (sizeWithOptions(item)?.swaps?.options?.ingredients ?? []).map(({ code, media }) => ({
      code,
      name: media?.name ?? '',
      imageUri: media?.image || undefined,
    }))
    if (options.length === 0) return emptyItemData()
    const none = { code: NO_SAUCE, name: translator.t('menu:NotSelectedOption') }
    return {
      elements: isMinRuleSatisfied(item, slotIndex) ? [none, ...options] : options,
      selected: findByCode(options, selectedCode),
    }
  }
}

/** An option that was added to one slot and removed from another has only moved, unless there is now more of it. */
function dropMove(changes: IngredientChange[], code: string): IngredientChange[] {
  const [first, second, ...others] = changes.filter((change) => change.code === code)
  const moved = first?.action === 'Add' && second?.action === 'Remove' && others.length === 0
  return moved ? changes.filter((change) => change !== first && change !== second) : changes
}

export function getProductNonPizzaSaucesChanges(
  options: readonly { code: string; name: string }[],
  defaultCodes: readonly (string | null | undefined)[],
  chosenCodes: readonly string[],
): IngredientChange[] {
  const change = (action: IngredientChange['action'], code: string): IngredientChange => ({
    action,
    code,
    quantity: 1,
    media: { name: findByCode(options, code)?.name || translator.t('menu:No sauce') },
  })
  const replaced = defaultCodes.filter((standard, slot) => standard !== chosenCodes[slot])
  const changes = chosenCodes.flatMap((chosen, slot) => {
    const standard = defaultCodes[slot]
    // A default that stays in this slot is not added if another slot loses the same one: the two would cancel out.
    if (chosen === standard && replaced.includes(chosen)) return []
    return [
      ...(standard && standard !== chosen ? [change('Remove', standard)] : []),
      ...(chosen === NO_SAUCE ? [] : [change('Add', chosen)]),
    ]
  })
  return chosenCodes.reduce(dropMove, changes)
}

const withoutOne = (codes: string[], code: string) =>
  codes.filter((_code, index) => index !== codes.indexOf(code))

/** The code in each of the item's slots: what the recipe includes, unless it was swapped or removed, then the rest. */
export function getOptionSlots(item: CustomisedItem): string[] {
  const { minOptions = 0, maxOptions = 0, defaultOptions = [] } = getProductNonPizzaSauces(item) ?? {}
  const included = toUnitCodes(defaultOptions)
  const removed = toUnitCodes(item.changes?.options?.filter(({ action }) => action === 'Remove') ?? [])
  const edited = getEditedProductNonPizzaSauces(item)
  // The changes can also add a default that was kept, unless another unit of it was removed.
  const others = included.filter((code) => !removed.includes(code)).reduce(withoutOne, edited)

  function fillSlots(added: readonly string[]) {
    const [gone, spare] = [[...removed], [...added]]
    const filled = included.map((code) => {
      if (!gone.includes(code)) return code
      gone.splice(gone.indexOf(code), 1)
      return spare.shift() ?? NO_SAUCE
    })
    return times(maxOptions, (slot) => [...filled, ...spare][slot] ?? NO_SAUCE)
  }

  const slots = fillSlots(others)
  // No required slot is ever empty. If one seems to be, the added code was a second unit of a kept default.
  return slots.slice(0, minOptions).includes(NO_SAUCE) ? fillSlots(edited) : slots
}

/** The item's option changes once its slots hold these codes. */
export function getOptionChanges(item: CustomisedItem, slots: readonly string[]): IngredientChange[] {
  const { options = [], defaultOptions = [] } = getProductNonPizzaSauces(item) ?? {}
  return getProductNonPizzaSaucesChanges(options, toUnitCodes(defaultOptions), slots)
}

/** The option changes after a change of size or product: an option that is still offered keeps its slot. */
export function getChangedOptions(item: CustomisedItem): IngredientChange[] {
  if (!item.changes?.options?.length) return []
  const { options, defaultOptions = [] } = getProductNonPizzaSauces(item) ?? {}
  const included = toUnitCodes(defaultOptions)
  const slots = getOptionSlots(item).map((code, slot) =>
    code === NO_SAUCE || findByCode(options, code) ? code : (included[slot] ?? NO_SAUCE),
  )
  return getOptionChanges(item, slots)
}
