import sortBy from 'lodash/sortBy'
import type { MaybeItem, ProductChanges } from './customisedItem'
import { findByCode } from './findByCode'
import type { ItemData } from './itemData'

type Sized = { sizes: readonly { code: string }[]; defaultSize?: string | null; changes?: ProductChanges }
type SizeOf<Item extends Sized> = Item['sizes'][number]

/** The size of that code, else the first size. */
export function getSelectedProductSizeByCode<Size extends { code: string }>(
  item: { sizes?: readonly Size[] | null } | null | undefined,
  sizeCode: string | null | undefined,
): Size | null {
  return findByCode(item?.sizes, sizeCode) ?? item?.sizes?.[0] ?? null
}

/** The size that the item names as its default, else its first. */
export function getProductDefaultSize<Item extends Sized>(
  item: Item | null | undefined,
): SizeOf<Item> | null {
  return getSelectedProductSizeByCode<SizeOf<Item>>(item, item?.defaultSize)
}

/** The size of the size change; null without one. */
export function getProductSelectedSize<Item extends Sized>(
  item: Item | null | undefined,
): SizeOf<Item> | null {
  const code = item?.changes?.size?.add
  return code ? (findByCode<SizeOf<Item>>(item.sizes, code) ?? null) : null
}

/** The size of the size change, else the default size. */
export function getProductSize<Item extends Sized>(item: Item | null | undefined): SizeOf<Item> | null {
  return getProductSelectedSize(item) ?? getProductDefaultSize(item)
}

/** The size that a picker lists its choices for. An unknown code gives the first size, not the default. */
export function getPickerSize(item: MaybeItem, sizeCode?: string | null) {
  const code = item?.changes?.size?.add || sizeCode
  return code ? getSelectedProductSizeByCode(item, code) : getProductDefaultSize(item)
}

export function sortByPrice<Entry extends { price: number | null }>(
  entries: readonly Entry[] | undefined,
): Entry[] {
  return sortBy(entries, ({ price }) => price ?? 0)
}

export function mapMenuItemToSizeItemData(item: MaybeItem, sizeCode?: string | null): ItemData {
  const defaultPrice = findByCode(item?.sizes, item?.defaultSize)?.price
  const elements = sortByPrice(item?.sizes).map(({ code, media, price }, index) => ({
    index,
    code,
    name: media?.name ?? '',
    price: price && defaultPrice && price !== defaultPrice ? price - defaultPrice : undefined,
  }))
  return {
    elements,
    selected: findByCode(elements, item?.changes?.size?.add || sizeCode || item?.defaultSize),
    defaultItem: findByCode(elements, item?.defaultSize),
  }
}
