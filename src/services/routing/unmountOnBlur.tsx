import type { NavigationProp, NavigationState, ParamListBase } from '@react-navigation/native'
import { useSyncExternalStore, type PropsWithChildren, type ReactElement } from 'react'

type Tab = PropsWithChildren<{ route: { key: string }; navigation: NavigationProp<ParamListBase> }>

// Not `useIsFocused`: a modal above the tabs also takes the focus, and the tab must survive that.
// Nor `useNavigationState`, which misses a change that comes from above the tabs.
function WhileSelected({ route, navigation, children }: Tab) {
  const isSelected = useSyncExternalStore(
    (onChange) => navigation.addListener('state', onChange),
    () => isShown(navigation.getState(), route.key),
  )
  return isSelected ? children : null
}

const isShown = ({ routes, index }: NavigationState, key: string) => routes[index]?.key === key

/** The `layout` of a tab that starts fresh on every visit. */
export function unmountOnBlur(tab: Tab): ReactElement {
  return <WhileSelected {...tab} />
}
