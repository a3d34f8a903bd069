/*
 * Reads the token once per mount and ignores what it holds. Only a rejected read requests a
 * logout, and only a failed logout shows a snackbar.
 */
import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { getCustomerToken } from '#/services/customer/customerToken'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** Signs the customer out at launch when their token can no longer be read. */
export function useCustomerTokenCheck(): void {
  const { t } = useTranslation('login')
  const dispatch = useAppDispatch()
  const { showSnackbar } = useSnackbar()

  // An effect event sees the latest texts and snackbar, so the effect needs no dependencies and
  // does not read the token again on a language change.
  const signOut = useEffectEvent(() => {
    const onFailure = () => showSnackbar({ type: 'error', message: t('LogoutErrorMessage') })
    dispatch(rootActions.logout.request({ onFailure }))
  })

  useEffect(() => {
    getCustomerToken().catch(() => signOut())
  }, [])
}
