/*
 * Reads the stored token on mounting and enters its customer into the store. A token that is
 * missing, expired or undecodable changes nothing, while a read that fails requests a logout, with
 * a snackbar if that fails too.
 */
import { useEffect, useEffectEvent } from 'react'
import { decodeToken, getCustomerToken, isExpired } from '#/services/customer/customerToken'
import { translator } from '#/services/language/translator'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

function toMigrateLogin(token: string) {
  try {
    const { customerId, expiryTime } = decodeToken(token)
    return isExpired(expiryTime) ? undefined : rootActions.migrateLogin(customerId)
  } catch {
    return undefined
  }
}

function useMigrateTokenExpiryToStore() {
  const dispatch = useAppDispatch()
  const { showSnackbar } = useSnackbar()

  function enterCustomer(token: string | null | undefined) {
    const action = token ? toMigrateLogin(token) : undefined
    if (action) dispatch(action)
  }

  function signOut() {
    dispatch(
      rootActions.logout.request({
        onFailure: () => showSnackbar({ type: 'error', message: translator.t('login:LogoutErrorMessage') }),
      }),
    )
  }

  // As an effect event it uses the current dispatch and snackbar without being a dependency, so
  // the effect runs once per mount.
  const migrate = useEffectEvent(() => {
    // Passed as the second argument instead of a later catch, signOut handles only the failed
    // read, not an error thrown while entering the customer.
    getCustomerToken().then(enterCustomer, signOut)
  })

  useEffect(() => migrate(), [])
}

/** Brings what older versions of the app kept into the store, once per launch. */
export function useMigrations(): void {
  useMigrateTokenExpiryToStore()
}
