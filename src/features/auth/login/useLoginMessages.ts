import { useNavigation } from '@react-navigation/native'
import { useRef, type RefObject } from 'react'
import { useTranslation } from 'react-i18next'
import type { WebViewHandle } from '#/platform/web-view/types'
import { useReportWebView } from '#/reporting/web-pages/useReportWebView'
import type { AuthState } from '#/services/customer/AuthConstants'
import { reportError } from '#/services/errors/reportError'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { authMethodOf, useAuthToken } from '../useAuthToken'
import { AuthMessageHelper } from './AuthMessageHelper'
import { useAuthPreviousRoutes } from './useAuthPreviousRoutes'

/** Gives the handler of the login page's messages. */
export function useLoginMessages(
  webView: RefObject<WebViewHandle | null>,
  redirectFrom: string | undefined,
  onPageChange: (page: AuthState) => void,
) {
  const { t } = useTranslation('login')
  const navigation = useNavigation()
  const { COUNTRY, WEB_UBO_URL } = useCountryConfig()
  const { showSnackbar } = useSnackbar()
  const { reportWebView } = useReportWebView()
  const { handleAuthToken } = useAuthToken()
  const { getAuthPreviousRoute } = useAuthPreviousRoutes()
  const lastProvider = useRef<string>(undefined)

  function finish() {
    // The customer may have left while the token was being stored; going back again would close another screen.
    if (webView.current) navigation.goBack()
  }

  return async (text: string): Promise<void> => {
    const authLocation = redirectFrom ?? getAuthPreviousRoute() ?? undefined
    if (await reportWebView(text, { authLocation })) return

    const { parseMessage, handleAuthRequest } = AuthMessageHelper.init(webView, t, WEB_UBO_URL)
    const { provider, idToken, route } = parseMessage(text)
    if (provider) {
      lastProvider.current = provider
      return handleAuthRequest(provider, COUNTRY, showSnackbar)
    }

    if (idToken) {
      handleAuthToken(idToken, route, lastProvider.current).then(finish, (error: unknown) =>
        reportError('Flow.Error.Generic', { error }),
      )
    }

    const page = authMethodOf(route)
    if (page) onPageChange(page)
    else if (route === 'appleIdSignIn') await handleAuthRequest('Apple', COUNTRY, showSnackbar)
  }
}
