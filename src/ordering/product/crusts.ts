import type { Allergen, Crust, ItemSize, Nutritionals } from '../menu/menuRecords'
import { calculateCustomisationDifference } from './calculateCustomisationDifference'
import type { MaybeItem, SwapChange } from './customisedItem'
import { findByCode } from './findByCode'
import type { ItemData, PickerElement } from './itemData'
import { getPickerSize, getProductSize, sortByPrice } from './sizes'

type MaybeSize = ItemSize | null | undefined

const crustsOf = (size: MaybeSize): Crust[] => size?.swaps?.bases?.ingredients ?? []

/** The chosen crust, else the one that the chosen size comes with, which is what the basket line orders. */
export function getProductCrustCode(item: MaybeItem): string | null {
  return item?.changes?.base?.add || getProductSize(item)?.recipe?.base?.code || null
}

function getSelectedCrust(size: MaybeSize, crustCode: string | null | undefined): Crust | undefined {
  return findByCode(crustsOf(size), crustCode)
}

export function getDefaultCrust(size: MaybeSize): Crust | undefined {
  return getSelectedCrust(size, size?.recipe?.base?.code) ?? crustsOf(size)[0]
}

function getSizeAndCrust(item: MaybeItem) {
  const size = getProductSize(item)
  return { size, crust: getSelectedCrust(size, item?.changes?.base?.add) ?? getDefaultCrust(size) }
}

/** The crust change after a size change: the chosen crust stays if the new size offers it. */
export function getChangedCrust(item: MaybeItem): SwapChange | undefined {
  const { size, crust } = getSizeAndCrust(item)
  if (!crust || crustsOf(size).length < 2) return undefined
  return calculateCustomisationDifference({ code: crust.code, name: crust.media?.name }, size?.recipe?.base)
}

export function mapMenuItemToCrustItemData(item: MaybeItem, sizeCode?: string | null): ItemData {
  const elements = sortByPrice(crustsOf(getPickerSize(item, sizeCode))).map(({ code, media, price }) => ({
    code,
    imageUri: media?.image || undefined,
    name: media?.name ?? '',
    price: price ?? undefined,
  }))
  const current = findByCode(elements, getProductCrustCode(item))
  return { elements, selected: current ?? elements[0], defaultItem: current }
}

/** @public */
export function getCrustByCode(
  item: MaybeItem,
  crustCode: string | null | undefined,
): PickerElement | undefined {
  return findByCode(mapMenuItemToCrustItemData(item).elements, crustCode)
}

/** The values for the product on its crust, else those for its size. */
export function getNutritionAndAllergens(item: MaybeItem): {
  nutritionals: Nutritionals | null
  allergens: Allergen[] | null
} {
  const { size, crust } = getSizeAndCrust(item)
  return {
    nutritionals: crust?.nutritionals ?? size?.nutritionals ?? null,
    allergens: crust?.allergens ?? size?.allergens ?? null,
  }
}
