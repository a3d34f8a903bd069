/*
 * Joins a priced basket to its store and that store's market, giving the checkout pages one object
 * to draw from and a formatter for the market's currency.
 */
import { findMarket } from '../../data/markets'
import type { PricedBasket, SandboxState } from '../../state'

export type Sale = NonNullable<ReturnType<typeof findSale>>

/** A basket or an order, with what the pages need in order to speak of it. */
export function findSale(state: SandboxState, priced: PricedBasket | undefined, siteCustomerId?: string) {
  const store = state.data.stores.find(({ storeNo }) => storeNo === priced?.input.header.storeNo)
  const market = findMarket(store?.address.market)
  // Callers get undefined if any of the three is missing, and have to handle it.
  if (!priced || !store || !market) return undefined

  const { format } = new Intl.NumberFormat(`${market.languages[0]}-${market.code}`, {
    style: 'currency',
    currency: market.currency,
    minimumFractionDigits: market.decimals,
  })
  // The basket's own customer wins; siteCustomerId is used only where it has none.
  const { basket, input, customerId = siteCustomerId } = priced
  return {
    id: input.id,
    header: input.header,
    basket,
    total: basket.total ?? 0,
    customerId,
    store,
    market,
    formatAmount: format,
  }
}
