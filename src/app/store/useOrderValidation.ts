import { isCurrentOrderValid } from '#/flows/isCurrentOrderValid'
import { useAppStateChange } from '#/platform/app-state/useAppStateChange'
import { getCurrentRoute, navigate } from '#/services/routing/navigationRef'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'

const EXEMPT_ROUTES = ['delivery_manual_addressList', 'login']

/**
 * Starts over at home when the app comes back to an order that can no longer be placed. For any other, it asks
 * for the menu, which may be out of date.
 */
export function useOrderValidation(): void {
  const store = useAppStore()

  async function checkOrder() {
    const route = await getCurrentRoute()
    if (EXEMPT_ROUTES.includes(route?.name ?? '')) return
    if (isCurrentOrderValid(store.getState())) {
      store.dispatch(rootActions.fetchMenu.request())
      return
    }
    store.dispatch(rootActions.restartOrder())
    navigate('home')
  }

  useAppStateChange((status) => {
    if (status === 'active') void checkOrder()
  })
}
