/*
 * Combines the configured country with the basket's service method, which is undefined while there
 * is no basket header. Selecting just that field avoids redraws for other basket changes.
 */
import { isAnzDelivery } from '#/ordering/prices/dynamicPricing'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { selectBasketHeaderData } from '#/state/selectors/orderSelectors'

export function useIsAnzDelivery(): boolean {
  const serviceMethod = useAppSelector((state) => selectBasketHeaderData(state)?.serviceMethod)
  return isAnzDelivery(useCountryConfig().COUNTRY, serviceMethod)
}
