import { translator } from '#/services/language/translator'
import { ProductType } from '../menu/menuItemKinds'
import type { IngredientOld } from '../menu/menuRecords'
import { type MaybeItem, NO_SAUCE } from './customisedItem'
import { findByCode } from './findByCode'
import { emptyItemData, type ItemData, type PickerElement } from './itemData'
import { getPickerSize, getProductDefaultSize } from './sizes'

function getProductDefaultSauce(item: MaybeItem): string | null {
  return getProductDefaultSize(item)?.recipe?.sauce?.code ?? null
}

export function getProductSauce(item: MaybeItem): string | null {
  return item?.changes?.sauce?.add || getProductDefaultSauce(item)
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
