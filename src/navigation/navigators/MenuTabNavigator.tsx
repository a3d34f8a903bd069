import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import type { ReactElement } from 'react'
import { MenuWebScene } from '#/features/menu/web-menu/MenuWebScene'
import { OffersScene } from '#/features/offers/OffersScene'
import { useFeatureBool } from '#/services/flags/useFeature'
import { tabRouter } from '#/services/routing/tabRouter'
import { unmountOnBlur } from '#/services/routing/unmountOnBlur'
import { withErrorHandlerScreen } from '../error/withErrorHandlerScreen'
import { MenuLinkWatchers } from '../links/linkServices'
import { DEFAULT_TAB_NAVIGATOR_OPTIONS } from '../navigatorOptions'
import type { TabRoutes } from '../routes'
import { MenuTabBar } from '../tab-bar/MenuTabBar'
import { TextsBoundary } from '../TextsBoundary'
import { MenuNavigator } from './MenuNavigator'
import { MoreNavigator } from './MoreNavigator'
import { MyAccountNavigator } from './MyAccountNavigator'
import { OrderNavigator } from './OrderNavigator'
import { useAbandonedChange } from './useAbandonedChange'
import { useMenuSheet } from './useMenuSheet'

const { Navigator, Screen } = createBottomTabNavigator<TabRoutes>()

const withTexts = ({ children }: { children: ReactElement }) => <TextsBoundary>{children}</TextsBoundary>

const freshOnVisit: typeof unmountOnBlur = (tab) => withTexts({ children: unmountOnBlur(tab) })

function MenuTabs() {
  const hasAccounts = useFeatureBool('customers')
  const hasOffers = useFeatureBool('saved-vouchers')
  const hasWebMenu = useFeatureBool('NativeAppMenuWebView')
  useMenuSheet()
  useAbandonedChange()

  return (
    <Navigator
      initialRouteName="storeMenu"
      backBehavior="initialRoute"
      screenOptions={DEFAULT_TAB_NAVIGATOR_OPTIONS}
      screenLayout={withTexts}
      tabBar={(props) => <MenuTabBar {...props} />}
      UNSTABLE_router={tabRouter('storeMenu')}
    >
      {hasAccounts && <Screen name="myAccount" component={MyAccountNavigator} />}
      <Screen name="moreOptions" component={MoreNavigator} />
      <Screen name="storeMenu" getComponent={() => (hasWebMenu ? MenuWebScene : MenuNavigator)} />
      {hasOffers && <Screen name="offers" getComponent={() => OffersScene} layout={freshOnVisit} />}
      {!hasWebMenu && <Screen name="myOrder" component={OrderNavigator} layout={freshOnVisit} />}
    </Navigator>
  )
}

export const MenuTabNavigator = withErrorHandlerScreen(() => (
  <>
    <MenuTabs />
    <MenuLinkWatchers />
  </>
))
