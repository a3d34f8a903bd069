import type { NavigatorScreenParams } from '@react-navigation/native'
import type { MyAccountWebViewParams } from '#/features/account/MyAccountWebView'
import type { WebViewParams } from '#/features/account/WebViewScene'
import type { LoginParams } from '#/features/auth/LoginScene'
import type { AddressSearchResultsParams, ChomeSelectParams } from '#/features/delivery-address/routeParams'
import type { HomeParams } from '#/features/home/useHomeSheet'
import type { ProductMenuParams } from '#/features/menu/ProductMenuParams'
import type { MenuWebParams } from '#/features/menu/web-menu/pageEvents'
import type { HalfPizzaListParams, HalfRouteParams, ProductRouteParams } from '#/features/product/routeParams'
import type { TrackerParams } from '#/features/tracker/TrackerContainer'
import type { PaymentStage } from '#/services/routing/paymentStage'
import type { RouteTree } from '#/services/routing/stackRouter'

export type MyAccountRoutes = {
  myAccountModal: undefined
  myAccountWebView: MyAccountWebViewParams
}

export type MoreRoutes = {
  moreSceneHomeScreen: undefined
  moreSceneOrderIdsScreen: undefined
  language: undefined
}

export type MenuRoutes = {
  topLevelMenu: { canGoBack?: boolean } | undefined
  productMenu: ProductMenuParams | undefined
}

export type OrderRoutes = {
  basket: undefined
  product: ProductRouteParams
  voucherMenu: ProductMenuParams | undefined
}

export type HalfRoutes = {
  halfAndHalf: HalfRouteParams | undefined
  halfAndHalfEdit: HalfRouteParams
  halfPizzaList: HalfPizzaListParams
  halfPizzaListEdit: HalfPizzaListParams
}

export type TabRoutes = {
  myAccount: undefined
  moreOptions: NavigatorScreenParams<MoreRoutes> | undefined
  storeMenu: NavigatorScreenParams<MenuRoutes> | MenuWebParams | undefined
  offers: undefined
  myOrder: NavigatorScreenParams<OrderRoutes> | undefined
}

export type RootRoutes = {
  home: HomeParams | undefined
  delivery_fallback: undefined
  delivery_manual_addressList: undefined
  delivery_manual: undefined
  delivery_autocomplete: undefined
  confirmAddress: undefined
  addressSearchResults: AddressSearchResultsParams
  chomeSelect: ChomeSelectParams
  pickup_fallback: undefined
  pickup_manual: undefined
  pickup_autocomplete: undefined
  timedOrder: { key?: string; storeNo?: number; method?: 'Pickup' } | undefined
  debugScreen: undefined
  featureFlag: undefined
  menuTabNavigator: NavigatorScreenParams<TabRoutes> | undefined
  quickCart: undefined
  webView: WebViewParams | undefined
  hardUpsell: undefined
  payment: { stage?: PaymentStage } | undefined
  tracker: TrackerParams | undefined
  selectCountry: undefined
  forceUpgrade: undefined
  requestLocation: { permission: 'denied' | 'blocked' }
  myAccountModal: undefined
  allowNotification: undefined
  login: LoginParams | undefined
  product: ProductRouteParams
  editProduct: ProductRouteParams
  halfAndHalf: NavigatorScreenParams<HalfRoutes> | undefined
  productWebView: WebViewParams
  profileCompletion: undefined
}

/** Where each nested route lives, so that screens can reach it by its bare name. */
export const NESTED_ROUTES = {
  menuTabNavigator: {
    storeMenu: ['topLevelMenu', 'productMenu'],
    myOrder: ['basket', 'voucherMenu'],
    moreOptions: ['moreSceneHomeScreen', 'moreSceneOrderIdsScreen', 'language'],
    offers: [],
  },
  myAccountModal: ['myAccountModal', 'myAccountWebView'],
  halfAndHalf: ['halfAndHalf', 'halfAndHalfEdit', 'halfPizzaList', 'halfPizzaListEdit'],
} satisfies RouteTree

type NestedRoutes = MyAccountRoutes & MoreRoutes & MenuRoutes & OrderRoutes & HalfRoutes & TabRoutes

declare global {
  // eslint-disable-next-line @typescript-eslint/no-namespace -- the library takes its route types from here
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/consistent-type-definitions -- only an interface merges
    interface RootParamList extends RootRoutes, Omit<NestedRoutes, keyof RootRoutes> {}
  }
}
