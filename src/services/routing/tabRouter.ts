import type {
  NavigationAction,
  ParamListBase,
  PartialState,
  Router,
  RouterConfigOptions,
  TabNavigationState,
} from '@react-navigation/native'

/**
 * The `UNSTABLE_router` of the tabs. A flag can take away the tab that was saved as the selected one. The library
 * would then select the first; this selects `initialTab`.
 */
export function tabRouter(initialTab: string) {
  return <State extends TabNavigationState<ParamListBase>, Action extends NavigationAction>(
    original: Router<State, Action>,
  ) => ({
    getRehydratedState(saved: State | PartialState<State>, options: RouterConfigOptions) {
      const state = original.getRehydratedState(saved, options)
      const selected = saved.routes[saved.index ?? 0]?.name
      const initial = state.routes.find(({ name }) => name === initialTab)
      const isGone = !state.routes.some(({ name }) => name === selected)
      return isGone && initial ? original.getStateForRouteFocus(state, initial.key) : state
    },
  })
}
