import { oauth } from '#/platform/oauth'
import { useReportAuthentication } from '#/reporting/reports/useReportAuthentication'
import { version } from '#/services/application/identity'
import { AuthConstants, isAuthState } from '#/services/customer/AuthConstants'
import { decodeToken } from '#/services/customer/customerToken'
import { reportError } from '#/services/errors/reportError'
import { useFeatureString } from '#/services/flags/useFeature'
import { useLanguage } from '#/services/language/LanguageContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppStore } from '#/state/hooks'
import { useAuthToken } from '../useAuthToken'
import { getConfig, type IdentityEvent } from './getConfig'

type Outcome = { isSuccess: true } | { isSuccess: false; error: unknown }

/** Runs one of the identity provider's journeys and signs in with the token that it ends in. */
export function useIdentityEvent() {
  const store = useAppStore()
  const { locale } = useLanguage()
  const { COUNTRY } = useCountryConfig()
  const issuer = useFeatureString('IdentityProviderOAuthIssuer')
  const { handleAuthToken } = useAuthToken()
  const { reportCreateAccountSuccess, reportAccountLoginSuccess } = useReportAuthentication()

  async function signIn(event: IdentityEvent): Promise<Outcome> {
    const { application } = store.getState().applicationReducer
    const { orderId } = store.getState().currentOrderDetailsReducer
    const request = getConfig({ event, locale, COUNTRY, application, orderId, version, issuer })

    const { accessToken } = await oauth.authorize(request)
    if (!accessToken) throw new Error('No access token received')
    const customer = { app_user_id: decodeToken(accessToken).customerId }
    await handleAuthToken(accessToken, event)

    const location = isAuthState(event) ? AuthConstants[event].route : undefined
    if (event === 'register') void reportCreateAccountSuccess(customer, location)
    void reportAccountLoginSuccess(customer, location)
    return { isSuccess: true }
  }

  return (event: IdentityEvent): Promise<Outcome> =>
    signIn(event).catch((error: unknown) => {
      void reportError('Flow.Error.Generic', { error })
      return { isSuccess: false, error }
    })
}
