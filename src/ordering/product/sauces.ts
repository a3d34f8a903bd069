import { translator } from '#/services/language/translator'
import { ProductType } from '../menu/menuItemKinds'
import type { IngredientOld } from '../menu/menuRecords'
import { calculateCustomisationDifference } from './calculateCustomisationDifference'
import { type CustomisedItem, type MaybeItem, NO_SAUCE, type SwapChange } from './customisedItem'
import { findByCode } from './findByCode'
import { emptyItemData, type ItemData, type PickerElement } from './itemData'
import { getPickerSize, getProductSize } from './sizes'

/** The chosen sauce, else the one that the chosen size comes with. */
export function getProductSauce(item: MaybeItem): string | null {
  return item?.changes?.sauce?.add || getProductSize(item)?.recipe?.sauce?.code || null
}

export function toSauceElement({ code, media }: IngredientOld): PickerElement {
  return { code, color: media?.colour ?? '', name: media?.name ?? '', imageUri: media?.image || undefined }
}

export function mapMenuItemToSauceItemData(item: MaybeItem, sizeCode?: string | null): ItemData {
  if (item?.type !== ProductType.Product) return emptyItemData()
  const size = getPickerSize(item, sizeCode)
  const sauces = size?.swaps?.sauces
  const elements = sauces?.ingredients?.map(toSauceElement) ?? []
  if (sauces?.rule?.min === 0)
    elements.push({ code: NO_SAUCE, color: '', name: translator.t('menu:No sauce') })
  if (elements.length < 2) return emptyItemData()
  return { elements, selected: findByCode(elements, item.changes?.sauce?.add || size?.recipe?.sauce?.code) }
}

/** The sauce change after a change of size or product: the chosen sauce stays if it is still offered. */
export function getChangedSauce(item: CustomisedItem): SwapChange | undefined {
  const change = item.changes?.sauce
  // The sauce of a half-and-half pizza is for its halves to offer.
  if (item.type === ProductType.Portion) return change
  const chosen = findByCode(mapMenuItemToSauceItemData(item).elements, change?.add)
  return chosen && calculateCustomisationDifference(chosen, getProductSize(item)?.recipe?.sauce)
}
