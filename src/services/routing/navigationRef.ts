import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
  type Route,
} from '@react-navigation/native'

type Routes = ReactNavigation.RootParamList

export type RouteName = Extract<keyof Routes, string>

/** A route's parameters as trailing arguments: optional exactly when the route can do without them. */
export type RouteParams<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name] & object]
  : [params: Routes[Name] & object]

export const navigationRef = createNavigationContainerRef<Routes>()

/** Navigates from outside the screen tree. A call before the container is ready is dropped. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: RouteParams<Name>): void {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params))
}

export function goBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack()
}

export function resetRoot(
  state: PartialState<NavigationState> | NavigationState = { index: 0, routes: [] },
): void {
  if (navigationRef.isReady()) navigationRef.resetRoot(state)
}

/** The current route, as soon as the container is ready. */
export function getCurrentRoute(): Promise<Route<string> | undefined> {
  if (navigationRef.isReady()) return Promise.resolve(navigationRef.getCurrentRoute())

  return new Promise((resolve) => {
    const stopListening = navigationRef.addListener('ready', () => {
      stopListening()
      resolve(navigationRef.getCurrentRoute())
    })
  })
}

function currentRouteOf(ref: typeof navigationRef): Route<string> | undefined {
  return ref.getCurrentRoute()
}

/** The current route's name and the route itself, without waiting for the container. */
export function getRoute(ref: typeof navigationRef): [string, Route<string>] | [null, null] {
  const route = ref.isReady() ? currentRouteOf(ref) : undefined
  return route ? [route.name || route.key, route] : [null, null]
}
