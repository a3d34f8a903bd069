import { useEffect, useEffectEvent } from 'react'
import { usePricing } from '#/components/prices/usePricing'
import type { BasketLineData } from '#/ordering/prices/pricingLine'

/** The prices of a configuration, asked for again whenever it changes. */
export function useLinePrice(line: BasketLineData) {
  const { getPrice, formattedPrice, formattedSalePrice, formattedPromoPrice } = usePricing()
  const configuration = JSON.stringify({ ...line, item: line.item?.code })
  const reprice = useEffectEvent(() => getPrice(line))
  useEffect(() => reprice(), [configuration])

  return { price: formattedPrice, salePrice: formattedSalePrice, promoPrice: formattedPromoPrice }
}
