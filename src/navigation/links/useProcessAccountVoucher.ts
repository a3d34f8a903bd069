import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent } from 'react'
import { useTranslation } from 'react-i18next'
import { saveVoucherMutation } from '#/graphql/generated/documents'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { getGraphQLErrors } from '#/services/backend/backendFailure'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { navigate } from '#/services/routing/navigationRef'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getPendingAccountVoucherCode } from '#/state/selectors/basketSelectors'

/** Saves a linked voucher to the customer's account. A guest is sent to sign in, and the voucher waits. */
export function useProcessAccountVoucher(): void {
  const { t, ready } = useTranslation('home', { useSuspense: false })
  const client = useApolloClient()
  const { dispatch, getState } = useAppStore()
  const { COUNTRY } = useCountryConfig()
  const { showSnackbar } = useSnackbar()
  const { login } = useAuthentication()
  const { isLoggedIn, hasCheckedStoredToken } = useCustomerAuth()
  const { reportVoucherAccepted, reportVoucherDeclined } = useReportCheckout()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider', false)
  const pendingCode = useAppSelector(getPendingAccountVoucherCode)
  const isGuest = hasCheckedStoredToken && !isLoggedIn

  /** Another link may have brought another voucher in the meantime. */
  function forget(voucherCode: string) {
    if (getPendingAccountVoucherCode(getState()) === voucherCode)
      dispatch(rootActions.removePendingVoucherForAccount())
  }

  function accept(voucherCode: string) {
    showSnackbar({ message: t('DeepLinkVoucherSaved') })
    void reportVoucherAccepted({ voucherCode, source: 'Link', market: COUNTRY })
    forget(voucherCode)
  }

  /** A failure without a code is no verdict on the voucher, which stays for the next launch. */
  function decline(voucherCode: string, error: unknown) {
    const errorCode = getGraphQLErrors(error)[0]?.extensions?.code
    if (typeof errorCode !== 'string') return
    const message = errorCode === 'VOUCHER_ALREADY_SAVED' ? t('VoucherAlreadySaved') : t('VoucherNotFound')
    showSnackbar({ type: 'error', message })
    void reportVoucherDeclined({ errorCode, errorMessage: errorCode, source: 'Link', voucherCode })
    forget(voucherCode)
  }

  const save = useEffectEvent((voucherCode: string) => {
    client.mutate({ mutation: saveVoucherMutation, variables: { voucherCode } }).then(
      ({ data }) => data?.saveVoucher?.success && accept(voucherCode),
      (error: unknown) => decline(voucherCode, error),
    )
  })

  const askToSignIn = useEffectEvent(() => {
    showSnackbar({ type: 'error', message: t('LoginToSaveVoucher') })
    if (usesIdentityProvider) void login()
    else navigate('login')
  })

  useEffect(() => {
    if (!pendingCode || !ready) return
    if (isLoggedIn) save(pendingCode)
    else if (isGuest) askToSignIn()
  }, [pendingCode, ready, isLoggedIn, isGuest])
}
