/*
 * Draws one row of the account menu and opens its web page on a press. The press is reported
 * first, then the address is put together from the market's site, the page's path, the current
 * order and the web view's start data, and handed to the account web view's route.
 */
import { useNavigation } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useWebViewInitInfo } from '#/features/web-pages/useWebViewInitInfo'
import { WebViewHelper } from '#/features/web-pages/WebViewHelper'
import { ListItem } from '#/packages/ubo-ux'
import { useReportInteract } from '#/reporting/reports/useReportInteract'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useCurrentOrderDetails } from '#/state/useCurrentOrderDetails'
import type { AccountPage } from './accountPages'

export function AccountPageEntry({ page }: { page: AccountPage }) {
  const { t } = useTranslation('login')
  const navigation = useNavigation()
  const { WEB_UBO_URL } = useCountryConfig()
  const { orderId } = useCurrentOrderDetails()
  const { kivData, nativeAppLaunchDarklyID } = useWebViewInitInfo()
  const { reportInteraction } = useReportInteract()

  const { path, titleKey, defaultValue, subheadingKey } = page
  const title = t(titleKey, defaultValue)

  function openLink() {
    void reportInteraction('myAccount', title)
    const fragment = WebViewHelper.encodeURI({ kivData, nativeAppLaunchDarklyID })
    // The order ID is escaped because it sits in the query. What follows the # stays out of the
    // HTTP request, so only code running in the page can read it.
    const url = `${WEB_UBO_URL}/nativeAppMyAccount/${path}?basketId=${encodeURIComponent(orderId)}#${fragment}`
    // The key and default travel instead of the finished title; getOperationName can find the page
    // again by that default.
    navigation.navigate('myAccountWebView', { url, titleKey, defaultValue })
  }

  return (
    <ListItem
      trackingId={page.trackingId}
      control="navigation"
      media={page.icon}
      label={title}
      text={subheadingKey && t(subheadingKey)}
      hasDivider={path !== 'delete'}
      onPress={openLink}
    />
  )
}
