/*
 * Builds the product cards of a menu section. Varieties are expanded first, then each item needs a
 * picture, and all but vouchers also need a size to start from. An item that fails either test
 * gives undefined and vanishes from the list.
 */
import { getDefaultSizeAndEnergy } from '#/ordering/menu/energy'
import { expandVarieties } from '#/ordering/menu/flattenMenu'
import type { BriefSize, ProductBrief } from '#/ordering/menu/menuCategory'
import { isProductMenuItemNew } from '#/ordering/menu/menuItemKinds'
import type { ItemSize, MenuItem, OrderableItem } from '#/ordering/menu/menuRecords'
import { getProductNonPizzaSauces } from '#/ordering/product/options'

function imageUrlOf(item: MenuItem, size: 'largeImage' | 'smallImage'): string | null {
  const { media } = item
  // No picture also means no card, since toProductBrief stops at a missing image.
  if (isProductMenuItemNew(item)) return null
  // The application image steps in when the wanted size is null or missing, not when its url is
  // empty.
  return (media?.[size] ?? media?.applicationImage)?.url ?? null
}

const getImageURL = (item: MenuItem) => imageUrlOf(item, 'largeImage')
const getSmallImageURL = (item: MenuItem) => imageUrlOf(item, 'smallImage')

function toBriefSize({ code, media, price, salePrice, promoPrice, swaps, recipe }: ItemSize): BriefSize {
  return {
    code,
    name: media?.name ?? '',
    price,
    salePrice,
    promoPrice,
    bases: swaps?.bases?.ingredients.map((base) => ({ code: base.code, name: base.media?.name ?? '' })) ?? [],
    defaultBaseCode: recipe?.base?.code,
  }
}

/** Nothing for an item without a size to start from. */
function toOrderingDetails(item: OrderableItem) {
  const sizes = item.sizes?.map(toBriefSize) ?? []
  // An only size is taken whatever the item names as its default. With several, the default's code
  // must match one of them, or the item gets no card.
  const defaultSize = sizes.length === 1 ? sizes[0] : sizes.find(({ code }) => code === item.defaultSize)
  if (!defaultSize) return undefined

  return {
    price: defaultSize.price,
    energyKJ: getDefaultSizeAndEnergy(item).energyKJ,
    legends: item.legends?.filter(({ image }) => image?.url),
    sizes,
    basesBySize: Object.fromEntries(sizes.map(({ code, bases }) => [code ?? '', bases])),
    defaultSize,
    defaultBaseCode: defaultSize.defaultBaseCode,
    ...getProductNonPizzaSauces(item),
    ...(item.type === 'Product' && { features: item.features }),
  }
}

function toProductBrief(item: MenuItem): ProductBrief | undefined {
  const imageUrl = getImageURL(item)
  // An empty url counts as no picture. A variety that is still here after the expansion gets no
  // card.
  if (!imageUrl || item.type === 'Variety') return undefined

  const card = {
    code: item.code,
    type: item.type,
    name: item.media?.name ?? '',
    description: item.media?.description,
    imageUrl,
    smallImageUrl: getSmallImageURL(item) ?? '',
  }
  // Vouchers leave before the size check, which they need not pass, so their cards carry no price
  // or sizes.
  if (item.type === 'Voucher') return card

  const details = toOrderingDetails(item)
  return details && { ...card, ...details }
}

/** The cards of a section. Items that have no picture, or cannot be ordered, get none. */
export function toProductBriefs(items: MenuItem[]): ProductBrief[] {
  return expandVarieties(items).flatMap((item) => toProductBrief(item) ?? [])
}
