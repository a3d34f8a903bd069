import { useEffect } from 'react'
import { useCustomerAuth } from '#/services/customer/CustomerAuthContext'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { selectHasRewards } from '#/state/selectors/basketSelectors'

/** Rewards belong to the customer, so a guest's basket that still holds some is priced again. */
export function useRevalidateOnSignOut(): void {
  const store = useAppStore()
  const { isLoggedIn, hasCheckedStoredToken } = useCustomerAuth()
  // A session can also end, or pass to someone else, without its customer ever having loaded.
  const customerId = useAppSelector((state) => state.customerReducer.customerId)

  useEffect(() => {
    if (!hasCheckedStoredToken) return
    if (!isLoggedIn && selectHasRewards(store.getState()))
      store.dispatch(rootActions.validateBasket.request())
    store.dispatch(rootActions.customerSessionChecked())
  }, [hasCheckedStoredToken, isLoggedIn, customerId, store])
}
