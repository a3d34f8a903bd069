import { useNavigationState } from '@react-navigation/native'
import type { PropsWithChildren, ReactElement } from 'react'

// Not `useIsFocused`: a modal above the tabs also takes the focus, and the tab must survive that.
function WhileSelected({ routeKey, children }: PropsWithChildren<{ routeKey: string }>) {
  const isSelected = useNavigationState((tabs) => tabs.routes[tabs.index]?.key === routeKey)
  return isSelected ? children : null
}

/** The `layout` of a tab that starts fresh on every visit. */
export function unmountOnBlur({
  route,
  children,
}: PropsWithChildren<{ route: { key: string } }>): ReactElement {
  return <WhileSelected routeKey={route.key}>{children}</WhileSelected>
}
