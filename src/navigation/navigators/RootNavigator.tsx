import { createNativeStackNavigator, type NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactElement } from 'react'
import { useTranslation } from 'react-i18next'
import { WebViewScene } from '#/features/account/WebViewScene'
import { DeliveryAddressSearchAutocompleteScene } from '#/features/address-host/DeliveryAddressSearchAutocompleteScene'
import { PickupStoreSearchAutocompleteScene } from '#/features/address-host/PickupStoreSearchAutocompleteScene'
import { AutoCompleteAddressScene } from '#/features/address-search/AutoCompleteAddressScene'
import { AutoCompletePickupScene } from '#/features/address-search/AutoCompletePickupScene'
import { ConfirmAddressScene } from '#/features/address-search/ConfirmAddressScene'
import { LoginScene } from '#/features/auth/LoginScene'
import { ProfileCompletionScene } from '#/features/auth/ProfileCompletionScene'
import { useNavigateProfileCompletion } from '#/features/auth/useNavigateProfileCompletion'
import { HardUpsell } from '#/features/basket/HardUpsell'
import { MenuPopupModal } from '#/features/basket/MenuPopupModal'
import { PaymentScene } from '#/features/checkout/PaymentScene'
import { PricedBasketGate } from '#/features/checkout/PricedBasketGate'
import { DebugScreen } from '#/features/debug/DebugScreen'
import { FeatureFlagScene } from '#/features/debug/FeatureFlagScene'
import { AddressSearchResultsScene } from '#/features/delivery-address/AddressSearchResultsScene'
import { ChomeSelectSceneContainer } from '#/features/delivery-address/ChomeSelectSceneContainer'
import { DeliveryAddressListScene } from '#/features/delivery-address/DeliveryAddressListScene'
import { DeliveryAddressScene } from '#/features/delivery-address/DeliveryAddressScene'
import { HomeScene } from '#/features/home/HomeScene'
import { SelectCountryScene } from '#/features/home/market-picker/SelectCountryScene'
import { NewHomeScene } from '#/features/home/NewHomeScene'
import { StoreSearchScene } from '#/features/order-start/StoreSearchScene'
import { TimedOrderScene } from '#/features/order-start/TimedOrderScene'
import { CacheableConnectedProductScene } from '#/features/product/CacheableConnectedProductScene'
import { ForceUpgradeScene } from '#/features/prompts/ForceUpgradeScene'
import { RequestLocationScene } from '#/features/prompts/RequestLocationScene'
import { RequestNotificationAccess } from '#/features/prompts/RequestNotificationAccess'
import { useForceUpgrade } from '#/features/prompts/useForceUpgrade'
import { TrackerScene } from '#/features/tracker/TrackerScene'
import { OverlayProvider } from '#/packages/ubo-ux'
import { useFeatureBool } from '#/services/flags/useFeature'
import { keepInFront } from '#/services/routing/keepInFront'
import { stackRouter } from '#/services/routing/stackRouter'
import { withErrorHandlerScreen } from '../error/withErrorHandlerScreen'
import { DEBUG_HEADER, FEATURE_FLAG_HEADER } from '../headers/pageHeader'
import { serviceHeader } from '../headers/TopBarServiceHeader'
import { RootLinkWatchers } from '../links/linkServices'
import {
  DEFAULT_MODAL_NAVIGATOR_OPTIONS,
  DEFAULT_STACK_NAVIGATOR_OPTIONS,
  NO_HEADER,
} from '../navigatorOptions'
import { NESTED_ROUTES, type RootRoutes } from '../routes'
import { TextsBoundary } from '../TextsBoundary'
import { HalfNavigator } from './HalfNavigator'
import { MenuTabNavigator } from './MenuTabNavigator'
import { MyAccountNavigator } from './MyAccountNavigator'

const { Navigator, Group, Screen } = createNativeStackNavigator<RootRoutes>()
const router = keepInFront(
  stackRouter(NESTED_ROUTES, 'home', 'menuTabNavigator'),
  'profileCompletion',
  'forceUpgrade',
)

const NO_SWIPE_BACK: NativeStackNavigationOptions = { gestureEnabled: false }
const SHEET: NativeStackNavigationOptions = {
  headerShown: false,
  presentation: 'transparentModal',
  animation: 'slide_from_bottom',
}

const ADDRESS_FORM_HEADER = serviceHeader('delivery_address-view-header', 'delivery-address', 'Delivery')
const STORE_SEARCH_HEADER = serviceHeader('store_search-view-header', 'store-search', 'Pickup')

type Layout = { options: NativeStackNavigationOptions; children: ReactElement }

const withTexts = ({ options, children }: Layout) => (
  <TextsBoundary hasBars={options.headerShown}>{children}</TextsBoundary>
)

// A native sheet covers the root's overlay host, so it needs one of its own for snackbars.
const withOverlays = ({ options, children }: Layout) =>
  withTexts({ options, children: <OverlayProvider>{children}</OverlayProvider> })

const withPricedBasket = ({ options, children }: Layout) =>
  withTexts({ options, children: <PricedBasketGate>{children}</PricedBasketGate> })

type Props = { initialRouteName: 'home' | 'menuTabNavigator' }

// `getComponent` keeps a screen's code unevaluated until the screen is first opened.
function RootStack({ initialRouteName }: Props) {
  const { t } = useTranslation(['delivery-address', 'home'], { useSuspense: false })
  const hasNewHome = useFeatureBool('LovableHome')
  const hasNewDeliverySearch = useFeatureBool('DeliveryAddressSearch-Feature')
  const hasNewPickupSearch = useFeatureBool('PickupStoreSearch-Feature')

  useForceUpgrade()
  useNavigateProfileCompletion()

  return (
    <Navigator
      initialRouteName={initialRouteName}
      screenOptions={DEFAULT_STACK_NAVIGATOR_OPTIONS}
      screenLayout={withTexts}
      UNSTABLE_router={router}
    >
      <Screen
        name="home"
        getComponent={() => (hasNewHome ? NewHomeScene : HomeScene)}
        options={{ ...NO_HEADER, title: '' }}
      />

      <Screen
        name="delivery_fallback"
        getComponent={() => DeliveryAddressScene}
        options={ADDRESS_FORM_HEADER}
      />
      <Screen
        name="delivery_manual_addressList"
        getComponent={() => DeliveryAddressListScene}
        options={serviceHeader('delivery_address_list-view-header', 'delivery-address-list', 'Delivery')}
      />
      <Screen
        name="delivery_manual"
        getComponent={() => DeliveryAddressScene}
        options={ADDRESS_FORM_HEADER}
      />
      <Screen
        name="delivery_autocomplete"
        getComponent={() =>
          hasNewDeliverySearch ? DeliveryAddressSearchAutocompleteScene : AutoCompleteAddressScene
        }
        options={serviceHeader(
          'delivery_address_auto_complete-view-header',
          'delivery-address-auto-complete',
          'Delivery',
        )}
      />
      <Screen
        name="confirmAddress"
        getComponent={() => ConfirmAddressScene}
        options={() => ({
          ...serviceHeader('confirm_address-view-header', 'confirm-address', 'Delivery'),
          title: t('Confirm Address'),
          headerBackTitle: t('Delivery Address'),
        })}
      />
      <Screen
        name="addressSearchResults"
        getComponent={() => AddressSearchResultsScene}
        options={() => ({
          ...serviceHeader('address_search_results-view-header', 'address-search-results', 'Delivery'),
          title: t('home:Select Address'),
          headerBackTitle: t('home:Back'),
        })}
      />
      <Screen
        name="chomeSelect"
        getComponent={() => ChomeSelectSceneContainer}
        options={() => ({ title: t('home:Select Address'), headerBackButtonDisplayMode: 'minimal' })}
      />
      <Screen name="pickup_fallback" getComponent={() => StoreSearchScene} options={STORE_SEARCH_HEADER} />
      <Screen name="pickup_manual" getComponent={() => StoreSearchScene} options={STORE_SEARCH_HEADER} />
      <Screen
        name="pickup_autocomplete"
        getComponent={() =>
          hasNewPickupSearch ? PickupStoreSearchAutocompleteScene : AutoCompletePickupScene
        }
        options={serviceHeader(
          'pickup_address_auto_complete-view-header',
          'pickup-address-auto-complete',
          'Pickup',
        )}
      />
      <Screen
        name="timedOrder"
        getComponent={() => TimedOrderScene}
        options={serviceHeader('timed_order-view-header', 'timed-order')}
      />

      <Screen name="debugScreen" getComponent={() => DebugScreen} options={DEBUG_HEADER} />
      <Screen name="featureFlag" getComponent={() => FeatureFlagScene} options={FEATURE_FLAG_HEADER} />

      <Group screenOptions={NO_HEADER}>
        <Screen
          name="menuTabNavigator"
          getComponent={() => MenuTabNavigator}
          initialParams={initialRouteName === 'menuTabNavigator' ? { screen: 'storeMenu' } : undefined}
          options={NO_SWIPE_BACK}
        />
        <Screen name="webView" getComponent={() => WebViewScene} />
        <Screen name="hardUpsell" getComponent={() => HardUpsell} options={NO_SWIPE_BACK} />
        <Screen
          name="payment"
          getComponent={() => PaymentScene}
          layout={withPricedBasket}
          options={NO_SWIPE_BACK}
        />
        <Screen name="tracker" getComponent={() => TrackerScene} />
      </Group>

      <Group screenOptions={SHEET} screenLayout={withOverlays}>
        <Screen name="quickCart" getComponent={() => MenuPopupModal} />
        <Screen name="selectCountry" getComponent={() => SelectCountryScene} />
        <Screen name="forceUpgrade" getComponent={() => ForceUpgradeScene} />
        <Screen name="requestLocation" getComponent={() => RequestLocationScene} />
      </Group>

      <Group screenOptions={DEFAULT_MODAL_NAVIGATOR_OPTIONS}>
        <Screen name="myAccountModal" getComponent={() => MyAccountNavigator} />
        <Screen name="allowNotification" getComponent={() => RequestNotificationAccess} />
        <Screen name="login" getComponent={() => LoginScene} />
        <Screen name="product" getComponent={() => CacheableConnectedProductScene} />
        <Screen name="editProduct" getComponent={() => CacheableConnectedProductScene} />
        <Screen name="halfAndHalf" getComponent={() => HalfNavigator} />
        <Screen name="productWebView" getComponent={() => WebViewScene} />
        <Screen name="profileCompletion" getComponent={() => ProfileCompletionScene} />
      </Group>
    </Navigator>
  )
}

export const RootNavigator = withErrorHandlerScreen((props: Props) => (
  <>
    <RootStack {...props} />
    <RootLinkWatchers />
  </>
))
