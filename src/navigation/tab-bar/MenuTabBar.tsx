import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useTranslation } from 'react-i18next'
import { BottomBar, type IconName } from '#/packages/ubo-ux'
import { useIsKeyboardUp } from '#/platform/keyboard/useIsKeyboardUp'
import { useAppSelector } from '#/state/hooks'
import { getBasketItemsCount } from '#/state/selectors/basketSelectors'
import type { TabRoutes } from '../routes'
import { basketBadge } from './basketBadge'
import { useOpenTab } from './useOpenTab'

const TABS: { key: keyof TabRoutes; label: string; icon: IconName }[] = [
  { key: 'myAccount', label: 'My Account', icon: 'person' },
  { key: 'moreOptions', label: 'More', icon: 'more-horiz' },
  { key: 'storeMenu', label: 'Menu', icon: 'local-pizza' },
  { key: 'offers', label: 'Offers', icon: 'local-activity' },
  { key: 'myOrder', label: 'My Order', icon: 'receipt-long' },
]

export function MenuTabBar({ state, navigation }: BottomTabBarProps) {
  const { t } = useTranslation('footer', { useSuspense: false })
  const badge = basketBadge(useAppSelector(getBasketItemsCount))
  const openTab = useOpenTab()
  const isKeyboardUp = useIsKeyboardUp()

  const items = TABS.filter(({ key }) => state.routeNames.includes(key)).map((tab) => ({
    ...tab,
    label: t(tab.label),
    badge: tab.key === 'myOrder' ? badge : undefined,
  }))
  const selected = items.find(({ key }) => key === state.routes[state.index]?.name)?.key ?? 'storeMenu'

  function onPress(tab: keyof TabRoutes) {
    const target = state.routes.find((route) => route.name === tab)?.key
    const event = navigation.emit({ type: 'tabPress', target, canPreventDefault: true })
    if (tab !== selected && !event.defaultPrevented) openTab(tab)
  }

  if (isKeyboardUp) return null
  return <BottomBar trackingId="menu-select-tab" items={items} selected={selected} onSelect={onPress} />
}
