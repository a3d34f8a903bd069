import { useRef } from 'react'
import { priceProductQuery } from '#/graphql/generated/documents'
import { buildPriceProductRequest } from '#/ordering/prices/dynamicPricing'
import type { BasketLineData } from '#/ordering/prices/pricingLine'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { useAppSelector } from '#/state/hooks'
import { selectHeaderAtChosenTime } from '#/state/selectors/orderSelectors'

export function usePriceProduct() {
  const header = useAppSelector(selectHeaderAtChosenTime)
  const hasAsked = useRef(false)

  /** Gives nothing when the order is not far enough along to ask; the promise gives nothing on a failure. */
  function fetchPrice(line: BasketLineData, salePriceForPickup: boolean) {
    const variables = buildPriceProductRequest(line, header, salePriceForPickup)
    if (!variables) return undefined

    // Each visit to a product starts from a fresh price.
    const fetchPolicy = hasAsked.current ? 'cache-first' : 'network-only'
    hasAsked.current = true
    return fetchQuery(priceProductQuery, variables, fetchPolicy).then(
      ({ priceProduct }) => priceProduct,
      // The link chain has reported the failure.
      () => undefined,
    )
  }

  return { fetchPrice }
}
