import { useApolloClient } from '@apollo/client/react'
import { useRef } from 'react'
import { priceProductQuery } from '#/graphql/generated/documents'
import {
  buildPriceProductRequest,
  getServerPricing,
  shouldFetchPrice,
} from '#/ordering/prices/dynamicPricing'
import type { PricingLineData } from '#/ordering/prices/pricingLine'
import type { ProductPricing } from '#/ordering/prices/productPricing'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useAppSelector } from '#/state/hooks'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { useIsAnzDelivery } from './useIsAnzDelivery'

/** The backend's side of pricing a customised product. */
export function useDynamicPricing() {
  const client = useApolloClient()
  const { locale } = useLanguage()
  const header = useAppSelector(selectBasketHeaderData)
  const isAnzDelivery = useIsAnzDelivery()
  const salePriceForPickup = useFeatureBool('SalePriceForPickup', false)
  const hasAsked = useRef(false)

  /** Gives nothing when the order is not far enough along to ask; the promise gives nothing on a failure. */
  function fetchPrice(line: PricingLineData): Promise<ProductPricing | undefined> | undefined {
    const variables = buildPriceProductRequest(line, header, salePriceForPickup)
    if (!variables) return undefined

    // Each visit to a product starts from a fresh price.
    const fetchPolicy = hasAsked.current ? 'cache-first' : 'network-only'
    hasAsked.current = true
    return client.query({ query: priceProductQuery, variables, fetchPolicy }).then(
      ({ data }) => (data?.priceProduct ? getServerPricing(data.priceProduct, locale) : undefined),
      // The link chain has reported the failure.
      () => undefined,
    )
  }

  return {
    fetchPrice,
    shouldFetchPrice: (line: PricingLineData, shown: ProductPricing) =>
      shouldFetchPrice(line, shown, { isAnzDelivery, salePriceForPickup }),
  }
}
