import { useNavigation } from '@react-navigation/native'

type Route = { name: string; key: string }

/** The route under the login page. The account menu only passes people on, so it is looked past. */
export function previousRoute(routes: readonly Route[] = []): string | null {
  const under = routes.at(-2)
  const isAccount = [under?.name, under?.key].some((text) => text?.includes('myAccount'))
  const route = isAccount && routes.length > 2 ? routes.at(-3) : under
  return [route?.name, route?.key].find(Boolean) ?? null
}

export function useAuthPreviousRoutes() {
  const navigation = useNavigation()
  return { getAuthPreviousRoute: () => previousRoute(navigation.getState()?.routes) }
}
