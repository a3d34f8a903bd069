/*
 * Follows a placed order on the site's tracker page, shown in a web view under the app's own
 * header. The order goes into the page's address, and each message from the page passes through
 * reporting, then order errors, then sign-in, until one of them takes it. Hooks beside it start
 * the live activity, hand the access token to the open page and close the tracker when a menu lies
 * above it. The header's action and the last step back both lead to handleNewOrder.
 */
import { useIsFocused, useNavigation, useNavigationState } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { TRACKER_TITLE } from '#/components/breadcrumb/checkoutTitles'
import { Screen } from '#/components/screen/Screen'
import { useNavigateToAuth } from '#/features/auth/useNavigateToAuth'
import { isAboutUs, openOutside } from '#/features/web-pages/openOutside'
import { loginUpdateScript } from '#/features/web-pages/pageScripts'
import { SiteWebView } from '#/features/web-pages/SiteWebView'
import { useUBOWebUrlValidation } from '#/features/web-pages/useUBOWebUrlValidation'
import { useWebViewParams } from '#/features/web-pages/useWebViewParams'
import type { NavigationState, WebViewHandle } from '#/platform/web-view/types'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { useReportWebView } from '#/reporting/web-pages/useReportWebView'
import { useAuthentication } from '#/services/customer/AuthenticationContext'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { closeOneScreen } from '#/services/routing/closeOneScreen'
import { useAppSelector } from '#/state/hooks'
import { selectIsCurrentOrder } from '#/state/selectors/orderSelectors'
import { useLiveActivity } from './live-activity/useLiveActivity'
import { OrderPlacedHeader } from './OrderPlacedHeader'
import { PageLoadError } from './PageLoadError'
import { useNewOrder } from './useNewOrder'

/** A link can name no order; the page then says that it knows none. */
export type TrackerParams = { order?: string; fromDeepLink?: boolean }

export function TrackerContainer({ order, fromDeepLink }: TrackerParams) {
  const { t } = useTranslation('checkout')
  const { WEB_UBO_URL } = useCountryConfig()
  const fragment = useWebViewParams()
  const { isUBOWebUrlValid } = useUBOWebUrlValidation()
  // The app begins the next order once it hears that one was placed. So a placed order is current only if it has not.
  const isCurrentOrder = useAppSelector((state) => selectIsCurrentOrder(state, order))
  const { handleNewOrder, handleOrderError } = useNewOrder({ endsCurrentOrder: isCurrentOrder })
  const handleMessage = useTrackerMessages(order, handleOrderError)
  const isFocused = useIsFocused()
  const webView = useRef<WebViewHandle>(null)
  const [canGoBack, setCanGoBack] = useState(false)
  useOrderActivity(order)
  useCloseUnderMenu()

  const { accessToken } = useAuthentication()
  const sharesToken = useFeatureBool('ForgeRockIdentityProvider')
  // With the flag on, a changed token is injected into the page that is already open, so the page
  // need not be loaded again to learn of it.
  useEffect(() => {
    if (sharesToken) webView.current?.injectJavaScript(loginUpdateScript(WEB_UBO_URL, accessToken))
  }, [sharesToken, accessToken, WEB_UBO_URL])

  // Notes after each navigation whether the page has history, which handleBack relies on. An
  // about-us page is stopped and opened outside instead, so that it does not take the tracker's
  // place.
  function followPage(page: NavigationState) {
    setCanGoBack(page.canGoBack)
    if (!isAboutUs(page.url)) return
    webView.current?.stopLoading()
    openOutside(page.url)
  }

  // True means that the press was dealt with here. Page history comes first: after one step within
  // the page, the first press returns to the tracker and the next starts a new order. An unfocused
  // screen answers false, so it does not act on a press meant for the screen above.
  function handleBack() {
    if (!isFocused || !webView.current) return false
    if (canGoBack) webView.current.goBack()
    else handleNewOrder()
    return true
  }

  // The order is encoded to keep it a single query value: 'A&B' becomes order=A%26B, and a missing
  // order becomes an empty value. Opening from a deep link removes only the header's back button;
  // the back handler stays.
  return (
    <Screen
      screenName="tracker"
      screenClass="tracker-scene"
      backHandler={handleBack}
      headerComponent={
        <OrderPlacedHeader
          trackingId="tracker-view-header"
          testID="tracker"
          onNewOrder={handleNewOrder}
          hasBackButton={!fromDeepLink}
        />
      }
    >
      <SiteWebView
        ref={webView}
        testID="webview-tracker"
        aria-label={t(TRACKER_TITLE, 'Order Placed')}
        source={{
          uri: `${WEB_UBO_URL}/nativeAppTracker?order=${encodeURIComponent(order ?? '')}${fragment}`,
        }}
        loadingTestID="tracker-container-webview-loading"
        opensAdvertLinks
        shouldLoad={({ url }) => isUBOWebUrlValid(url)}
        onMessage={handleMessage}
        onNavigationStateChange={followPage}
        onError={reportWebViewError('FailToOpenWebView.Tracker')}
        renderError={(loadAgain) => <PageLoadError onRetry={loadAgain} />}
      />
    </Screen>
  )
}

/** A menu above the tracker belongs to the next order, and the end of this one must not take the customer home. */
function useCloseUnderMenu() {
  const navigation = useNavigation()
  // Looks at the top route of the navigator that holds this screen, so it notices the menu
  // whichever way it was opened.
  const isUnderMenu = useNavigationState(({ routes }) => routes.at(-1)?.name === 'menuTabNavigator')
  useEffect(() => {
    if (isUnderMenu) closeOneScreen(navigation)
  }, [isUnderMenu, navigation])
}

function useTrackerMessages(order: string | undefined, handleOrderError: (message: string) => boolean) {
  const { reportWebView } = useReportWebView()
  const { handleNavigateToAuth } = useNavigateToAuth()
  const offersSignIn = useFeatureBool('UniversalAuthentication')

  return async (text: string) => {
    // The report has to be awaited, because a bare promise counts as true and would end the chain
    // for every message. Order errors are tried only when the reporter has not taken the message,
    // and sign-in only when neither has.
    if ((await reportWebView(text)) || handleOrderError(text)) return
    if (offersSignIn) handleNavigateToAuth(text, 'tracker', order)
  }
}

function useOrderActivity(order: string | undefined) {
  const { liveActivityEnabled, setupLiveActivity } = useLiveActivity()
  // As an effect event, a set-up function that changes between renders does not start the activity
  // again. Only another order or a change of liveActivityEnabled runs the effect anew, and without
  // an order nothing starts.
  const setUp = useEffectEvent(setupLiveActivity)
  useEffect(() => {
    if (order && liveActivityEnabled) void setUp(order)
  }, [order, liveActivityEnabled])
}
