import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Screen } from '#/components/screen/Screen'
import { isOnSite } from '#/features/web-pages/isOnSite'
import { PageFailure } from '#/features/web-pages/PageFailure'
import { SiteWebView } from '#/features/web-pages/SiteWebView'
import { Button, createUseStyles, useTheme } from '#/packages/ubo-ux'
import { settings } from '#/platform/settings'
import { system } from '#/platform/system'
import type { LoadRequest, WebViewHandle } from '#/platform/web-view/types'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { openUrl } from '#/services/outside-links/openUrl'
import { outagePageOf } from './waysOn'

/** On iOS, LINE Pay can hand over to its app only from the system's browser. */
function shouldLoad({ url }: LoadRequest): boolean {
  const isLinePay = settings.LINE_PAY_HOSTS.some((host) => isOnSite(url, `https://${host}`))
  if (system.os !== 'ios' || !isLinePay) return true
  openUrl(url)
  return false
}

/** The ordering site in place of the whole app. */
export function WebDetourScene() {
  const { t } = useTranslation('home')
  const styles = useStyles()
  const { colors } = useTheme()
  const { WEB_UBO_URL } = useCountryConfig()
  const view = useRef<WebViewHandle>(null)
  const firstUrl = outagePageOf(WEB_UBO_URL)
  const [startUrl = firstUrl, setStartUrl] = useState<string>()
  const [canGoBack, setCanGoBack] = useState(false)
  const failedUrl = useRef<string>(undefined)

  /** The customer may have just paid, so another try is at the page that failed, not at the first. */
  function retry(loadAgain: () => void) {
    setStartUrl(failedUrl.current)
    loadAgain()
  }

  function goBack() {
    if (canGoBack) view.current?.goBack()
    // A page that was tried again is in a new view, whose history lacks the pages before it.
    else setStartUrl(undefined)
  }

  return (
    <Screen
      screenName="WebDetour"
      screenClass="web-detour"
      statusBarStyle="dark-content"
      backgroundColor={colors.surface.primary}
    >
      <SiteWebView
        key={startUrl}
        ref={view}
        testID="web-detour"
        aria-label={t('OrderOnline')}
        source={{ uri: startUrl }}
        showsAnyFirstPage={startUrl === firstUrl}
        shouldLoad={shouldLoad}
        onNavigationStateChange={(page) => setCanGoBack(page.canGoBack)}
        onError={({ url }) => {
          failedUrl.current = url
        }}
        renderError={(loadAgain) => <PageFailure onRetry={() => retry(loadAgain)} />}
      />
      <View style={styles.footer}>
        <Button
          trackingId="web_detour-back"
          type="tertiary"
          size="medium"
          iconLeft="arrow-back"
          label={t('Back')}
          disabled={!canGoBack && startUrl === firstUrl}
          onPress={goBack}
        />
      </View>
    </Screen>
  )
}

const useStyles = createUseStyles(({ colors, size }) => ({
  footer: {
    alignItems: 'flex-start',
    padding: size[200],
    borderTopWidth: 1,
    borderTopColor: colors.border.primary,
  },
}))
