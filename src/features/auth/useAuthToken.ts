import { useSwrve } from '#/reporting/swrve/SwrveContext'
import { AuthConstants } from '#/services/customer/AuthConstants'
import { type CustomerDetails, useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { decodeToken, setCustomerToken } from '#/services/customer/customerToken'
import { translator } from '#/services/language/translator'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import type { AuthMethod } from '#/state/actions/accountActions'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectCustomerId } from '#/state/selectors/customerSelectors'

const AUTH_METHODS: AuthMethod[] = ['login', 'register']

/** Which of the site's two sign-in pages a route is, if either. */
export const authMethodOf = (route: string | undefined) =>
  AUTH_METHODS.find((method) => AuthConstants[method].route === route)

export function useAuthToken() {
  const { dispatch, getState } = useAppStore()
  const { setCustomerDetails } = useCustomerAuth()
  const { identify } = useSwrve()
  const { showSnackbar } = useSnackbar()

  function enter(details: CustomerDetails) {
    if (details.customer) {
      setCustomerDetails(details)
      showSnackbar({ message: translator.t('login:LoginSuccessMessage') })
    } else {
      showSnackbar({ type: 'error', message: translator.t('login:LoginFailedError') })
    }
  }

  /** Where every sign-in ends. It resolves once the token is stored; the customer's details follow. */
  async function handleAuthToken(token: string, route?: string, provider?: string): Promise<void> {
    const { customerId } = decodeToken(token)
    const previousId = selectCustomerId(getState())
    if (previousId && previousId !== customerId) dispatch(rootActions.clearToken())

    await setCustomerToken(token)
    dispatch(rootActions.login(enter, customerId, provider, authMethodOf(route)))
    void identify(customerId)
  }

  return { handleAuthToken }
}
