import { useEffect, useRef } from 'react'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import type { Swrve } from './SwrveContext'

/** Swrve keeps the customer that it was last told of, and would credit them with the next person's visit. */
export function useStopTrackingAtSessionEnd(swrve: Swrve): void {
  const { isLoggedIn } = useCustomerAuth()
  const wasLoggedIn = useRef(isLoggedIn)

  useEffect(() => {
    if (wasLoggedIn.current && !isLoggedIn) void swrve.stopTracking()
    wasLoggedIn.current = isLoggedIn
  }, [isLoggedIn, swrve])
}
