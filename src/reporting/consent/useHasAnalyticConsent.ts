import { useCountryConfig } from '#/services/market/ConfigContext'
import { useOneTrust } from './ConsentContext'
import { isOneTrustDisabled } from './isOneTrustDisabled'

/** Whether App Insights and New Relic may run. */
export function useHasAnalyticConsent(): boolean {
  const { consents } = useOneTrust()
  const { COUNTRY } = useCountryConfig()
  return consents.Analytic || isOneTrustDisabled(COUNTRY)
}
