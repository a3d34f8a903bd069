import { StackActions, type NavigationProp, type ParamListBase } from '@react-navigation/native'

/** Takes a screen off its stack, also from under others. `goBack` would close the one on top. */
export function closeOneScreen(navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>): void {
  navigation.dispatch(({ key }) => ({ ...StackActions.pop(), target: key }))
}
