import { useApolloClient } from '@apollo/client/react'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSignIn } from '#/features/auth/useSignIn'
import { saveVoucherMutation } from '#/graphql/generated/documents'
import { useReportCheckout } from '#/reporting/reports/useReportCheckout'
import { getGraphQLErrors, isUnauthorizedError } from '#/services/backend/backendFailure'
import { getValidBearerToken } from '#/services/backend/getValidBearerToken'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getPendingAccountVoucherCode } from '#/state/selectors/basketSelectors'
import { selectAccountVoucherLinks, selectIsSessionChecked } from '#/state/selectors/sessionSelectors'

/** Saves a linked voucher to the customer's account. A guest is sent to sign in, and the voucher waits. */
export function useProcessAccountVoucher(): void {
  const { t, ready } = useTranslation('home', { useSuspense: false })
  const client = useApolloClient()
  const { dispatch, getState } = useAppStore()
  const { COUNTRY } = useCountryConfig()
  const { showSnackbar } = useSnackbar()
  const signIn = useSignIn()
  const { isLoggedIn, authenticatedUser } = useCustomerAuth()
  const isKnown = authenticatedUser !== null
  const signIns = useAppSelector((state) => state.sessionReducer.signIns)
  const isSessionChecked = useAppSelector(selectIsSessionChecked)
  const { reportVoucherAccepted, reportVoucherDeclined } = useReportCheckout()
  const pendingCode = useAppSelector(getPendingAccountVoucherCode)
  const links = useAppSelector(selectAccountVoucherLinks)
  const heardLinks = useRef(links)

  /** Another link may have brought another voucher in the meantime, or the same one again. */
  const isWaiting = (voucherCode: string) => getPendingAccountVoucherCode(getState()) === voucherCode

  function forget(voucherCode: string) {
    if (isWaiting(voucherCode)) dispatch(rootActions.removePendingVoucherForAccount())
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
    const isSaved = errorCode === 'VOUCHER_ALREADY_SAVED'
    // An earlier try has saved it, and has said so.
    if (isSaved && !isWaiting(voucherCode)) return
    const message = isSaved ? t('VoucherAlreadySaved') : t('VoucherNotFound')
    showSnackbar({ type: 'error', message })
    void reportVoucherDeclined({ errorCode, errorMessage: errorCode, source: 'Link', voucherCode })
    forget(voucherCode)
  }

  function askToSignIn() {
    showSnackbar({ type: 'error', message: t('LoginToSaveVoucher') })
    signIn()
  }

  /** Gives whether there still was a session to save it in. */
  async function save(voucherCode: string): Promise<boolean> {
    const token = await getValidBearerToken(() => dispatch(rootActions.clearToken()))
    if (!token) return false
    try {
      const { data } = await client.mutate({ mutation: saveVoucherMutation, variables: { voucherCode } })
      if (data?.saveVoucher?.success) accept(voucherCode)
    } catch (error) {
      if (isUnauthorizedError(error)) return false
      decline(voucherCode, error)
    }
    return true
  }

  const processVoucher = useEffectEvent(async (voucherCode: string) => {
    // A launch and a sign-out find the voucher waiting as well, but only a link may bring up the login page.
    const isFromLink = heardLinks.current !== links
    heardLinks.current = links
    const hadSession = isLoggedIn && (await save(voucherCode))
    if (isFromLink && !hadSession) askToSignIn()
  })

  // Once the customer is known, a message says how their sign-in went. It would cover an earlier one about the voucher.
  const isSigningIn = isLoggedIn && !isKnown && signIns > 0
  const canProcess = ready && isSessionChecked && !isSigningIn
  useEffect(() => {
    if (pendingCode && canProcess) void processVoucher(pendingCode)
    // `isKnown`, because a backend that can look the customer up again may save the voucher, too.
  }, [pendingCode, links, canProcess, isLoggedIn, isKnown])
}
