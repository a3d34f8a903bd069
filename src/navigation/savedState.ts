import type { InitialState } from '@react-navigation/native'
import get from 'lodash/get'
import omit from 'lodash/omit'
import { isOneDayAgo } from '#/state/isOneDayAgo'
import type { RootState } from '#/state/rootReducer'
import { getBasket } from '#/state/selectors/basketSelectors'
import { getStoreNumber, selectBasketHeaderData } from '#/state/selectors/orderSelectors'
import { historyOrdersSelector } from '#/state/selectors/trackerSelectors'

export const NAVIGATION_PERSISTENCE_KEY = 'NAVIGATION_STATE'

/**
 * The upgrade screen cannot be left, so a customer who has just updated must not start on it again.
 * The account's screens turn a guest away or sign them out, and at launch the customer is not loaded yet.
 * The upsell picks its offers as it opens, from a menu that is not saved. The screens that fill one half of a
 * pizza answer through a callback, which is not saved either.
 */
const NEVER_RESTORED = [
  'forceUpgrade',
  'myAccountModal',
  'profileCompletion',
  'hardUpsell',
  'halfPizzaList',
  'halfPizzaListEdit',
]

type SavedRoute = InitialState['routes'][number]

const isRestorable = ({ name, params }: SavedRoute) =>
  !NEVER_RESTORED.includes(name) && !get(params, 'isPortion')

/** For an order whose time this phone does not know, a day counts from when it was placed here. */
function isOldTracker({ name, params }: SavedRoute, state: RootState): boolean {
  if (name !== 'tracker') return false
  const isTracked = ({ orderId }: { orderId: string }) => orderId === get(params, 'order')
  const time = historyOrdersSelector(state).find(isTracked)?.pickUpOrDeliveryTime
  const placedAt = state.customerReducer.advanceOrderLocalHistory.find(isTracked)?.createdOn
  return isOneDayAgo(time ?? (placedAt ? new Date(placedAt).toISOString() : undefined))
}

function withoutAccountTab(route: SavedRoute): SavedRoute {
  if (!route.state) return route
  const shown = route.state.routes[route.state.index ?? 0]?.name
  const routes = route.state.routes.filter(({ name }) => name !== 'myAccount')
  const index = routes.findIndex(({ name }) => name === (shown === 'myAccount' ? 'storeMenu' : shown))
  return { ...route, state: { ...route.state, routes, index } }
}

function restorableRoute(route: SavedRoute, state: RootState): SavedRoute {
  // Only a link gives home parameters, and it would open its search again at every launch.
  if (route.name === 'home') return omit(route, 'params')
  if (route.name === 'menuTabNavigator') return withoutAccountTab(route)
  return { ...route, state: restorableState(route.state, state) }
}

export function restorableState(saved: InitialState | undefined, state: RootState): InitialState | undefined {
  const routes = (saved?.routes ?? [])
    .filter((route) => isRestorable(route) && !isOldTracker(route, state))
    .map((route) => restorableRoute(route, state))
  return routes.length > 0 ? { ...saved, routes, index: routes.length - 1 } : undefined
}

/** The saved screens belong to an order that has since been placed or has expired, and would lead nowhere. */
export function outlivesItsOrder(saved: InitialState | undefined, state: RootState): boolean {
  const shows = (screen: string) => Boolean(saved?.routes.some(({ name }) => name === screen))
  if (shows('payment') && getBasket(state).lines.length === 0) return true
  // The time is chosen last, and the method of an order that has expired is gone.
  if (shows('timedOrder') && !selectBasketHeaderData(state)?.serviceMethod) return true
  return shows('menuTabNavigator') && !getStoreNumber(state)
}
