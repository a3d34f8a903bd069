import type { RefObject } from 'react'
import * as v from 'valibot'
import { windowMessageScript } from '#/features/web-pages/pageScripts'
import { readJson } from '#/features/web-pages/readJson'
import type { WebViewHandle } from '#/platform/web-view/types'
import { CommonErrorEnum, NativeAuthError, readKitError } from '#/services/customer/social/NativeAuthError'
import { SocialAuthProviders } from '#/services/customer/social/SocialAuthProviders'
import type { SocialAuthResult } from '#/services/customer/social/SocialAuthService'
import { reportError } from '#/services/errors/reportError'
import type { Snackbar } from '#/services/snackbar/SnackbarContext'

const field = v.fallback(v.optional(v.string()), undefined)
const loginMessage = v.object({ route: field, idToken: field, provider: field })

function parseMessage(text: string): v.InferOutput<typeof loginMessage> {
  return readJson(text, loginMessage) ?? { route: '', idToken: '' }
}

function init(webView: RefObject<WebViewHandle | null>, translate: (key: string) => string, site: string) {
  // The view may have moved on to an outside page while the kit was open.
  function postAuthResp(result: SocialAuthResult) {
    webView.current?.injectJavaScript(windowMessageScript(site, JSON.stringify(result)))
  }

  async function handleAuthRequest(
    provider: string,
    countryCode: string,
    showSnackbar: Snackbar['showSnackbar'],
  ) {
    try {
      postAuthResp(await SocialAuthProviders.performAuth({ provider, countryCode }))
    } catch (error) {
      const { code, type, message } =
        error instanceof NativeAuthError ? error : new NativeAuthError(readKitError(error))
      if (code !== CommonErrorEnum.CANCELLED) {
        showSnackbar({ type: 'error', message: `${code}: ${translate('An error has occurred!')}` })
      }
      void reportError('Flow.Error.Generic', { code, type, message })
    }
  }

  return { parseMessage, handleAuthRequest, postAuthResp }
}

/** The app's half of a social sign-in that the login page of `site` asks for. */
export const AuthMessageHelper = { init }
