import noop from 'lodash/noop'
import { useEffect, useEffectEvent, useRef, useState, type PropsWithChildren } from 'react'
import { customerDetailsQuery } from '#/graphql/generated/documents'
import { useReportAuthentication } from '#/reporting/reports/useReportAuthentication'
import { fetchCustomer } from '#/services/backend/fetchCustomer'
import { fetchQuery } from '#/services/backend/fetchQuery'
import { CustomerAuthContext, type CustomerDetails } from '#/services/customer/CustomerAuthContext'
import {
  getCustomerToken,
  validateTokenAndGetCustomerId,
  type TokenCheck,
} from '#/services/customer/customerToken'
import { errorMessage } from '#/services/errors/errorMessage'
import { useLaunchDarkly } from '#/services/flags/LaunchDarklyContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppDispatch, useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectCustomerId } from '#/state/selectors/customerSelectors'

type ValidToken = Extract<TokenCheck, { isAuthenticated: true }>

/** The pauses grow: apps that wait for a backend in trouble must not keep it there. */
const FIRST_PAUSE_MS = 5000
const LONGEST_PAUSE_MS = 60_000

/** The ordering site and the identity provider refuse each other's tokens. Until the flags come, neither is in use. */
function useEndSessionAtSwitch() {
  const dispatch = useAppDispatch()
  const { hasValues } = useLaunchDarkly()
  const usesIdentityProvider = useFeatureBool('ForgeRockIdentityProvider')
  const lastWay = useRef<boolean>(undefined)

  useEffect(() => {
    if (!hasValues) return
    const isSwitch = lastWay.current === !usesIdentityProvider
    lastWay.current = usesIdentityProvider
    if (isSwitch) dispatch(rootActions.clearToken())
  }, [hasValues, usesIdentityProvider, dispatch])
}

/** Holds what is known of the signed-in customer, in memory only, for as long as their session runs. */
export function CustomerAuthProvider({ children }: PropsWithChildren) {
  const { dispatch, getState } = useAppStore()
  const { reportAuthenticationInfo } = useReportAuthentication()
  const customerId = useAppSelector(selectCustomerId)
  const [held, setHeld] = useState<{ customerId?: string; details: CustomerDetails | null }>()
  const [isVerifying, setIsVerifying] = useState(false)
  const [failures, setFailures] = useState(0)
  useEndSessionAtSwitch()

  const [lastId, setLastId] = useState(customerId)
  if (lastId !== customerId) {
    setLastId(customerId)
    setFailures(0)
    if (lastId) setHeld(undefined)
  }

  const isLoggedIn = customerId !== undefined
  const authenticatedUser = (isLoggedIn && held?.customerId === customerId && held.details?.customer) || null

  /** Takes what the backend knows of a token's customer. Someone may have signed in or out since it was asked. */
  async function settle({ customerId, token }: ValidToken, details: CustomerDetails) {
    if ((await getCustomerToken().catch(() => token)) !== token) return
    if (details.customer) setHeld({ customerId, details })
    else dispatch(rootActions.clearToken())
  }

  const lookUp = useEffectEvent(async (check: TokenCheck) => {
    if (check.isAuthenticated) {
      setIsVerifying(true)
      await fetchCustomer({ customerId: check.customerId }).then(
        async ({ customer, lists }) => {
          await settle(check, { customer })
          // The ordering site may have changed them since the last launch.
          if (selectCustomerId(getState()) === check.customerId)
            dispatch(rootActions.retrievedAccountLists(lists))
        },
        (error) => {
          reportAuthenticationInfo(
            `CustomerAuthProvider: Customer details query failed - ${errorMessage(error)}`,
          )
          // The link chain ends the session of a refused token. Any other failure says nothing about the customer,
          // who is looked up again.
          setFailures((count) => count + 1)
        },
      )
      setIsVerifying(false)
    } else {
      if (check.message) reportAuthenticationInfo(`CustomerAuthProvider: ${check.message}`)
      dispatch(rootActions.clearToken())
    }
    dispatch(rootActions.customerSessionChecked())
  })

  useEffect(() => {
    void validateTokenAndGetCustomerId().then((check) => lookUp(check))
  }, [])

  const isUnanswered = failures > 0 && isLoggedIn && !authenticatedUser
  useEffect(() => {
    if (!isUnanswered) return
    const pause = Math.min(FIRST_PAUSE_MS * 2 ** (failures - 1), LONGEST_PAUSE_MS)
    const timer = setTimeout(() => void validateTokenAndGetCustomerId().then((check) => lookUp(check)), pause)
    return () => clearTimeout(timer)
  }, [isUnanswered, failures])

  /** Takes only a whole answer, since what is held may know the points that this one lacks. */
  async function refreshCustomer() {
    const check = await validateTokenAndGetCustomerId()
    if (!check.isAuthenticated) return
    const { customerId } = check
    await fetchQuery(customerDetailsQuery, { customerId }).then((details) => settle(check, details), noop)
  }

  const customerAuth = {
    isLoggedIn,
    authenticatedUser,
    isVerifyingAuthStatus: isVerifying,
    setCustomerDetails: (details: CustomerDetails | null) =>
      setHeld({ customerId: selectCustomerId(getState()), details }),
    refreshCustomer,
  }
  return <CustomerAuthContext value={customerAuth}>{children}</CustomerAuthContext>
}
