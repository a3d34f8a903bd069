import { useEffect, useRef } from 'react'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useAppSelector } from '#/state/hooks'
import type { Swrve } from './SwrveContext'

/** Swrve keeps the customer that it was last told of, and would credit them with the next person's visit. */
export function useStopTrackingAtSessionEnd(swrve: Swrve): void {
  const { isLoggedIn } = useCustomerAuth()
  // At launch only the restored id tells of a session that ran out meanwhile.
  const hasCustomerId = useAppSelector((state) => state.customerReducer.customerId !== undefined)
  const hasCustomer = isLoggedIn || hasCustomerId
  const hadCustomer = useRef(hasCustomer)

  useEffect(() => {
    if (hadCustomer.current && !hasCustomer) void swrve.stopTracking()
    hadCustomer.current = hasCustomer
  }, [hasCustomer, swrve])
}
