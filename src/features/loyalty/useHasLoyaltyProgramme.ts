import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'

const LOYALTY_MARKETS = ['AU', 'FR', 'NL', 'DE']

/** Whether free pizzas can be redeemed in the current market. */
export function useHasLoyaltyProgramme(): boolean {
  const { COUNTRY } = useCountryConfig()
  return useFeatureBool('loyalty-backend') && LOYALTY_MARKETS.includes(COUNTRY)
}
