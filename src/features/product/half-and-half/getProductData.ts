/*
 * Gathers a half's title, image address, price and energy from its menu item and default size.
 */
import type { ProductMenuItemOld } from '#/ordering/menu/menuRecords'
import { getProductDefaultSize } from '#/ordering/product/sizes'
import { getCountryConfig } from '#/services/market/currentMarket'

/** What a card can show of a half. */
export function getProductData(item: ProductMenuItemOld, market: string) {
  const { name = '', applicationImage } = item.media ?? {}
  const size = getProductDefaultSize(item)
  // Without a configured base address, the image keeps its bare path.
  return {
    title: name,
    imageUrl: applicationImage
      ? `${getCountryConfig(market)?.WEB_UBO_URL ?? ''}${applicationImage.url}`
      : undefined,
    price: size?.price,
    kj: size?.nutritionals?.energyKJ,
  }
}
