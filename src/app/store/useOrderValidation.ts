import { isCurrentOrderValid, isOrderTooOld } from '#/flows/isCurrentOrderValid'
import { useAppStateChange } from '#/platform/app-state/useAppStateChange'
import { getCurrentRoute, navigate } from '#/services/routing/navigationRef'
import { useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import type { RootState } from '#/state/rootReducer'

const EXEMPT_ROUTES = ['delivery_manual_addressList', 'login']

/** Here delivery is already chosen while the customer is still entering the address. */
const ADDRESS_ENTRY_ROUTES = [
  'delivery_manual',
  'delivery_fallback',
  'delivery_autocomplete',
  'confirmAddress',
  'addressSearchResults',
  'chomeSelect',
]

function mustRestart(state: RootState, routeName = ''): boolean {
  if (EXEMPT_ROUTES.includes(routeName)) return false
  return ADDRESS_ENTRY_ROUTES.includes(routeName) ? isOrderTooOld(state) : !isCurrentOrderValid(state)
}

/** Starts over at home when the app comes back to an order that can no longer be placed. */
export function useOrderValidation(): void {
  const store = useAppStore()

  async function checkOrder() {
    const route = await getCurrentRoute()
    if (!mustRestart(store.getState(), route?.name)) return
    store.dispatch(rootActions.restartOrder())
    navigate('home')
  }

  useAppStateChange((status) => {
    if (status === 'active') void checkOrder()
  })
}
