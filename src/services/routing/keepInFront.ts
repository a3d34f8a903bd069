import type {
  NavigationAction,
  ParamListBase,
  Router,
  RouterConfigOptions,
  StackNavigationState,
} from '@react-navigation/native'
import type { stackRouter } from './stackRouter'

const WAYS_BACK = ['GO_BACK', 'POP']

/**
 * Adds to a stack's router that the screen `name` is left by going back alone. Whatever else opens meanwhile, such
 * as a link's screens, opens behind it. Only `exception` may cover it.
 */
export function keepInFront(router: ReturnType<typeof stackRouter>, name: string, exception: string) {
  return <State extends StackNavigationState<ParamListBase>, Action extends NavigationAction>(
    original: Router<State, Action>,
  ) => {
    const { getStateForAction } = router(original)

    function keep(before: State, after: State): State {
      const front = before.routes.at(-1)
      if (front?.name !== name || after.routes.at(-1)?.name === exception) return after
      const routes = [...after.routes.filter(({ key }) => key !== front.key), front]
      return { ...after, routes, index: routes.length - 1 }
    }

    return {
      getStateForAction(state: State, action: Action, options: RouterConfigOptions) {
        const next = getStateForAction(state, action, options)
        if (!next || WAYS_BACK.includes(action.type)) return next
        return keep(state, original.getRehydratedState(next, options))
      },
      getStateForRouteFocus: (state: State, key: string) =>
        keep(state, original.getStateForRouteFocus(state, key)),
    }
  }
}
