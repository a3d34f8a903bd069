import type {
  NavigationAction,
  NavigationState,
  ParamListBase,
  PartialState,
  Router,
  RouterConfigOptions,
  StackNavigationState,
} from '@react-navigation/native'

/** A navigator's route names. A route that is itself a navigator maps to the routes inside it. */
export type RouteTree = readonly string[] | { readonly [name: string]: RouteTree }

type StackState = StackNavigationState<ParamListBase>
type AnyState = NavigationState | PartialState<NavigationState>

type Destination = {
  name: string
  params?: object
  key?: string
}

/**
 * The `UNSTABLE_router` of every stack. It makes `navigate` mean "go to that screen, wherever it is": back to a
 * route that is already in the stack, to the route with a given key, or down to a route of `nestedRoutes`.
 * Nothing ever lies beneath `bottomRoute`: going there closes all other screens, also when the stack began elsewhere.
 * Otherwise only a press on "back" leaves `keptRoute`: what lies beneath it opens anew above.
 */
export function stackRouter(nestedRoutes: RouteTree = [], bottomRoute?: string, keptRoute?: string) {
  return <State extends StackState, Action extends NavigationAction>(original: Router<State, Action>) => ({
    getStateForAction(state: State, action: Action, options: RouterConfigOptions) {
      const requested = destinationOf(action)
      if (!requested) return original.getStateForAction(state, action, options)

      const destination = state.routeNames.includes(requested.name)
        ? requested
        : nestedDestination(requested, nestedRoutes, state)
      if (!destination) return null

      const { key, name, params } = destination
      if (name === bottomRoute) {
        const routes = state.routes.filter((route) => route.name === name)
        return withKeyedRoute({ ...state, routes }, { key: routes[0]?.key ?? name, name, params }, options)
      }
      const keptAt = state.routes.findIndex((route) => route.name === keptRoute)
      const kept = state.routes[keptAt]
      if (key !== undefined) {
        // Beneath the kept route, the key may be taken.
        const ownKey = kept ? `${key}_${kept.key}` : key
        return withKeyedRoute(state, { key: ownKey, name, params }, options)
      }
      const isBeneathKept = state.routes.findLastIndex((route) => route.name === name) < keptAt
      const type = isBeneathKept ? 'PUSH' : action.type
      return original.getStateForAction(
        state,
        { ...action, type, payload: { ...action.payload, name, params, pop: true } },
        options,
      )
    },
  })
}

function destinationOf({ type, payload }: NavigationAction): Destination | undefined {
  const isDestination = (value: object): value is Destination => 'name' in value
  return type === 'NAVIGATE' && payload && isDestination(payload) ? payload : undefined
}

function withKeyedRoute<State extends StackState>(
  state: State,
  { key, name, params }: Destination & { key: string },
  { routeParamList }: RouterConfigOptions,
): State {
  const initialParams = routeParamList[name]
  const route = { key, name, params: initialParams ? { ...initialParams, ...params } : params }
  const index = state.routes.findIndex((candidate) => candidate.key === key)
  const routes =
    index === -1
      ? [...state.routes, route]
      : [...state.routes.slice(0, index), { ...state.routes[index], ...route }]

  return { ...state, routes, index: routes.length - 1 }
}

/** Spells a bare name out in the nested form, which also reaches navigators that are not mounted yet. */
function nestedDestination(target: Destination, tree: RouteTree, state?: AnyState): Destination | undefined {
  if (isLeaf(tree))
    return tree.includes(target.name) ? { name: target.name, params: target.params } : undefined
  if (target.name in tree) return { name: target.name, params: target.params }

  const focused = state?.routes[state.index ?? 0]
  const focusedFirst = Object.entries(tree).sort(
    ([a], [b]) => Number(b === focused?.name) - Number(a === focused?.name),
  )
  for (const [name, branch] of focusedFirst) {
    const inner = nestedDestination(target, branch, name === focused?.name ? focused.state : undefined)
    // `initial: false` keeps a stack's first screen beneath the destination, for its back button.
    if (inner) return { name, params: { screen: inner.name, params: inner.params, initial: !isLeaf(branch) } }
  }
  return undefined
}

function isLeaf(tree: RouteTree): tree is readonly string[] {
  return Array.isArray(tree)
}
