import { StackActions, useNavigation, useRoute } from '@react-navigation/native'

/** Gives a function that closes this screen with whatever was opened over it, unless it is gone already. */
export function useCloseScreenAndAbove(): () => void {
  const navigation = useNavigation()
  const { key } = useRoute()

  return () => {
    const routes = navigation.getState()?.routes ?? []
    const index = routes.findIndex((route) => route.key === key)
    if (index > 0) navigation.dispatch(StackActions.pop(routes.length - index))
  }
}
