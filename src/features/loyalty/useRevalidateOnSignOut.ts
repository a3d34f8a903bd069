import { useEffect, useEffectEvent } from 'react'
import { useCustomerLoyalty } from '#/features/auth/useCustomerLoyalty'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

/** Rewards belong to the customer, so a guest's basket that still holds some is priced again. */
export function useRevalidateOnSignOut() {
  const dispatch = useAppDispatch()
  const { isLoggedIn } = useCustomerAuth()
  const { numOfRedeemedPizzas } = useCustomerLoyalty()

  const revalidate = useEffectEvent(() => {
    if (numOfRedeemedPizzas > 0) dispatch(rootActions.validateBasket.request())
  })

  useEffect(() => {
    if (!isLoggedIn) revalidate()
  }, [isLoggedIn])
}
