import { useEffect, useEffectEvent } from 'react'
import { usePricing } from '#/components/prices/usePricing'
import type { BasketLineData } from '#/ordering/prices/pricingLine'
import { useAppSelector } from '#/state/hooks'

/** The prices of a configuration, asked for again whenever it changes, or the menu does. */
export function useLinePrice(line: BasketLineData) {
  const { getPrice, formattedPrice, formattedSalePrice, formattedPromoPrice } = usePricing()
  const { item } = line
  // An open screen keeps the product as it was listed when it opened.
  const listed = useAppSelector((state) => item && state.menuReducer.menuItems?.[item.code])

  const configuration = JSON.stringify({ ...line, item: item?.code })
  const reprice = useEffectEvent(() =>
    getPrice({ ...line, item: item && { ...item, sizes: listed?.sizes ?? item.sizes } }),
  )
  useEffect(() => reprice(), [configuration, listed])

  return { price: formattedPrice, salePrice: formattedSalePrice, promoPrice: formattedPromoPrice }
}
