import { getCustomerToken } from '#/services/customer/customerToken'
import { errorMessage } from '#/services/errors/errorMessage'
import { reportError } from '#/services/errors/reportError'
import { getCurrentLanguage } from '#/services/language/translator'
import { getCountryCode } from '#/services/market/currentMarket'

/** The options of a request made outside a screen: its variables, plus the culture. */
export async function createConfig<Variables extends object>(
  variables: Variables,
): Promise<{ variables: Variables & { culture: string } }> {
  // The link chain adds the token and goes on silently without one; this read makes a broken store visible.
  try {
    await getCustomerToken()
  } catch (error) {
    void reportError('Flow.Error.Generic', { message: errorMessage(error) })
  }
  return { variables: { ...variables, culture: `${getCurrentLanguage()}-${getCountryCode()}` } }
}
