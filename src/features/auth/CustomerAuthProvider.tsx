import noop from 'lodash/noop'
import { useEffect, useEffectEvent, useState, type PropsWithChildren } from 'react'
import { customerDetailsQuery } from '#/graphql/generated/documents'
import { useReportAuthentication } from '#/reporting/reports/useReportAuthentication'
import { toBackendFailure, type BackendFailure } from '#/services/backend/backendFailure'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { CustomerAuthContext, type CustomerDetails } from '#/services/customer/CustomerAuthContext'
import {
  getCustomerToken,
  validateTokenAndGetCustomerId,
  type TokenCheck,
} from '#/services/customer/customerToken'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch, useAppSelector } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** Such a failure says nothing about the token, so the next launch tries it again. */
const isPassing = (failure: BackendFailure) =>
  failure.kind === 'no-answer' || (failure.statusCode ?? 0) >= 500

/** Looks up the customer of the stored token, once. Gives how far that has got. */
function useStoredCustomer(onLoaded: (details: CustomerDetails) => void) {
  const dispatch = useAppDispatch()
  const { reportAuthenticationInfo } = useReportAuthentication()
  const [step, setStep] = useState<'reading' | 'verifying' | 'done'>('reading')

  async function fail(error: unknown, token: string) {
    const failure = toBackendFailure(error)
    reportAuthenticationInfo(`CustomerAuthProvider: Customer details query failed - ${failure.message}`)
    // Someone may have signed in while the old token was being looked up.
    if (!isPassing(failure) && (await getCustomerToken().catch(noop)) === token)
      dispatch(rootActions.clearToken())
  }

  const lookUp = useEffectEvent(async (check: TokenCheck) => {
    if (check.isAuthenticated) {
      setStep('verifying')
      await fetchQuery(customerDetailsQuery, { customerId: check.customerId }).then(onLoaded, (error) =>
        fail(error, check.token),
      )
    } else {
      if (check.message) reportAuthenticationInfo(`CustomerAuthProvider: ${check.message}`)
      dispatch(rootActions.clearToken())
    }
    dispatch(rootActions.customerSessionChecked())
    setStep('done')
  })

  useEffect(() => {
    void validateTokenAndGetCustomerId().then((check) => lookUp(check))
  }, [])

  return step
}

/** Holds the signed-in customer for the whole app, in memory only, until the session ends. */
export function CustomerAuthProvider({ children }: PropsWithChildren) {
  const dispatch = useAppDispatch()
  // Undefined until someone has signed in or out, which the start-up answer must not undo.
  const [details, setDetails] = useState<CustomerDetails | null>()
  const tokenCheck = useStoredCustomer((loaded) =>
    setDetails((current) => (current === undefined ? loaded : current)),
  )

  const endedSessions = useAppSelector((state) => state.sessionReducer.endedCustomerSessions)
  const [seenEndedSessions, setSeenEndedSessions] = useState(endedSessions)
  if (seenEndedSessions !== endedSessions) {
    setSeenEndedSessions(endedSessions)
    setDetails(null)
  }

  // One way of signing in does not honour the other's tokens. The flag's default is no way at all.
  const { hasValues } = useLaunchDarkly()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider')
  const [way, setWay] = useState<{ usesIdentityProvider: boolean; isSwitch: boolean }>()
  if (hasValues && way?.usesIdentityProvider !== usesIdentityProvider) {
    setWay({ usesIdentityProvider, isSwitch: way !== undefined })
    if (way) setDetails(null)
  }
  useEffect(() => {
    if (way?.isSwitch) dispatch(rootActions.clearToken())
  }, [way, dispatch])

  const authenticatedUser = details?.customer ?? null

  async function refreshCustomer() {
    if (!authenticatedUser) return
    const customerId = authenticatedUser.id
    const loaded = await fetchQuery(customerDetailsQuery, { customerId }).catch(noop)
    // Nobody is signed in again by an answer that lands after their session.
    if (loaded?.customer) setDetails((current) => (current?.customer?.id === customerId ? loaded : current))
  }

  const customerAuth = {
    isLoggedIn: authenticatedUser !== null,
    authenticatedUser,
    isVerifyingAuthStatus: tokenCheck === 'verifying',
    hasCheckedStoredToken: tokenCheck === 'done',
    setCustomerDetails: setDetails,
    refreshCustomer,
  }
  return <CustomerAuthContext value={customerAuth}>{children}</CustomerAuthContext>
}
