import { useRef, useState } from 'react'
import type { BasketLineData } from '#/ordering/prices/pricingLine'
import {
  getDefaultProductPrice,
  getMenuProductPrice,
  NO_PRICING,
  type ProductPricing,
} from '#/ordering/prices/productPricing'
import { useLanguage } from '#/services/language/LanguageContext'
import { useDynamicPricing } from './useDynamicPricing'

/** The price of a product while it is being configured: call `getPrice` with each new configuration. */
export function usePricing() {
  const { locale } = useLanguage()
  const { shouldFetchPrice, fetchPrice } = useDynamicPricing()
  const [pricing, setPricing] = useState(NO_PRICING)
  // Kept beside the state so that `getPrice` does not change with every price it shows.
  const shown = useRef(NO_PRICING)
  const lastAnswer = useRef(NO_PRICING)
  const pricedCode = useRef<string>(undefined)
  const awaited = useRef<Promise<unknown>>(undefined)

  function show(next: ProductPricing) {
    shown.current = next
    setPricing(next)
  }

  function askBackend(line: BasketLineData, fallback: ProductPricing) {
    show(awaited.current ? NO_PRICING : lastAnswer.current)
    const request = fetchPrice(line)
    awaited.current = request
    void request?.then((answer) => {
      if (awaited.current !== request) return
      if (answer) lastAnswer.current = answer
      show(answer ?? fallback)
    })
  }

  function settle(next: ProductPricing) {
    awaited.current = undefined
    show(next)
  }

  function getPrice(line: BasketLineData) {
    // A recycled menu card goes on to another product, to which the last one's prices mean nothing.
    if (pricedCode.current !== line.item?.code) {
      pricedCode.current = line.item?.code
      shown.current = lastAnswer.current = NO_PRICING
    }

    const menuPricing = getMenuProductPrice(line, locale)
    const fallback = getDefaultProductPrice(line, locale)

    if (menuPricing.formattedPrice !== null) settle(menuPricing)
    else if (shouldFetchPrice(line, shown.current)) askBackend(line, fallback)
    else settle(fallback)
  }

  return { ...pricing, getPrice }
}
