/*
 * Shows the ordering site's menu in a web view and links it with the app in both directions.
 * `useMenuAddress` gives the address and rules on each load, while `useMenuMessages` acts on what
 * the page posts and tells whether it listens. The event hooks go the other way, through `raise`,
 * which injects a script into the page. The web view is mounted only while the site knows the
 * basket and pricing has not failed.
 */
import { useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { OrderDetailHeader } from '#/features/basket/header/OrderDetailHeader'
import { openOutside } from '#/features/web-pages/openOutside'
import { pageEventScript, replaceAddressScript } from '#/features/web-pages/pageScripts'
import { PageSpinner } from '#/features/web-pages/PageSpinner'
import { SiteWebView } from '#/features/web-pages/SiteWebView'
import type { NavigationState, WebViewHandle } from '#/platform/web-view/types'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { selectBasketError, selectIsBasketKnownToSite } from '#/state/selectors/basketSelectors'
import { useCurrentOrderDetails } from '#/state/useCurrentOrderDetails'
import { colours } from '#/theme/colours'
import { beginsWith, lacksBasketId } from './menuAddresses'
import { useBasketEvents, useLinkEvents, useNavigationEvents } from './pageEvents'
import { PricingFailure } from './PricingFailure'
import { useMenuAddress } from './useMenuAddress'
import { useMenuMessages } from './useMenuMessages'

/** The ordering site's menu in place of the native one, kept in step with the app's basket. */
export function MenuWebScene() {
  const { t } = useTranslation(['menu', 'footer'])
  const navigation = useNavigation()
  const { WEB_UBO_URL } = useCountryConfig()
  const { orderId } = useCurrentOrderDetails()
  const isBasketKnownToSite = useAppSelector(selectIsBasketKnownToSite)
  const hasPricingFailed = Boolean(useAppSelector(selectBasketError))
  const nutritionUrl = t('nutritional information url')

  const view = useRef<WebViewHandle>(null)
  const [page, setPage] = useState<NavigationState>()
  const { address, shouldLoad, bindToOrder } = useMenuAddress(orderId, nutritionUrl)
  // The second argument repeats the condition under which the web view is rendered below. The two
  // must agree, or a page that was taken down would still count as loaded.
  const { onMessage, onError, hasLoaded, isAwaitingPrice } = useMenuMessages(
    address,
    isBasketKnownToSite && !hasPricingFailed,
  )

  // Without a mounted web view the event is dropped, not queued. Links and requests for the basket
  // therefore wait for `isPageReady`.
  function raise(name: string, detail: object) {
    view.current?.injectJavaScript(pageEventScript(WEB_UBO_URL, name, detail))
  }
  // `hasLoaded` stays true while the page moves on, so the last navigation must have finished too.
  // Before the first report `page` is undefined, which does not count as ready.
  const isPageReady = hasLoaded && page?.loading === false
  useNavigationEvents(raise, page, isPageReady)
  useLinkEvents(raise, isPageReady)
  useBasketEvents(raise, page)

  /** The site moves between its pages without loading them, and drops the order from the address as it does. */
  function follow(next: NavigationState) {
    // The new address carries the basket id, so the report of it does not lead to another
    // replacement.
    if (orderId && lacksBasketId(next.url, WEB_UBO_URL, orderId)) {
      view.current?.injectJavaScript(replaceAddressScript(WEB_UBO_URL, bindToOrder(next.url)))
    }
    setPage(next)
  }

  function openWindow(url: string) {
    if (!beginsWith(url, nutritionUrl)) return openOutside(url)
    navigation.navigate('productWebView', {
      url,
      errorName: 'FailToOpenWebView.Nutritional',
      title: t('Nutritional & Allergens'),
      showInlineHeader: true,
    })
  }

  // The page's own history is used up first, and only then does the app leave the scene.
  function goBack() {
    if (page?.canGoBack) view.current?.goBack()
    else navigation.goBack()
  }

  const header = (
    <View testID="menu-info">
      <OrderDetailHeader
        trackingId="menu-view-header"
        canGoBack={navigation.canGoBack() || page?.canGoBack}
        goBack={goBack}
      />
    </View>
  )

  // A failed pricing takes precedence over a basket that the site knows. The address is also the
  // web view's key, so a new address mounts a new view instead of steering the old one.
  return (
    <Screen backgroundColor={colours.backgroundColor} headerComponent={header}>
      {hasPricingFailed ? (
        <PricingFailure />
      ) : isBasketKnownToSite ? (
        <SiteWebView
          key={address}
          ref={view}
          testID="menu-web-scene"
          aria-label={t('footer:Menu')}
          source={{ uri: address }}
          sharedCookiesEnabled
          shouldLoad={shouldLoad}
          onMessage={onMessage}
          onNavigationStateChange={follow}
          onOpenWindow={openWindow}
          onError={onError}
        />
      ) : (
        <PageSpinner />
      )}
      {isAwaitingPrice && <PageSpinner />}
    </Screen>
  )
}
