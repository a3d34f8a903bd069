import { act, screen } from '@testing-library/react-native'
import { Platform } from 'react-native'
import type { LoadError, NavigationState } from '#/platform/web-view/types'
import { phone } from './phone'

type NativeProps = {
  source: { uri?: string; html?: string }
  injectedJavaScriptBeforeContentLoaded?: string
} & Record<`on${string}`, ((event: object) => unknown) | undefined>

/** Plays the page inside the web view with this test id. */
export function webPage(testId: string) {
  const view = () => screen.getByTestId(testId, { includeHiddenElements: true })
  const props = () => view().props as NativeProps

  async function raise(handler: `on${string}`, event: object) {
    let answer: unknown
    await act(async () => {
      answer = props()[handler]?.(event)
    })
    return answer
  }

  return {
    /** Another one when the page has been loaded anew. */
    view,
    source: () => props().source,
    startScript: () => props().injectedJavaScriptBeforeContentLoaded,
    injectedScripts: () =>
      phone.webViewCommands.flatMap(([name, text]) => (name === 'injectJavaScript' ? [text] : [])),
    /** Posts a text, or an object as JSON, from the source's address unless another sender is given. */
    post: (message: string | object, url = props().source.uri ?? 'about:blank') =>
      raise('onMessage', {
        nativeEvent: { url, data: typeof message === 'string' ? message : JSON.stringify(message) },
      }),
    /** Gives the load filter's answer. */
    requestLoad: (url: string) => raise('onShouldStartLoadWithRequest', { url }),
    /** Gives its answer for a frame within the page, as iOS asks it. */
    requestFrame: (url: string) => raise('onShouldStartLoadWithRequest', { url, isTopFrame: false }),
    navigate: (state: Partial<NavigationState>) =>
      raise('onNavigationStateChange', {
        url: props().source.uri,
        loading: false,
        canGoBack: false,
        canGoForward: false,
        navigationType: 'other',
        ...state,
      }),
    finishLoading: (url = props().source.uri) => raise('onLoadEnd', { nativeEvent: { url } }),
    fail: (error: Partial<LoadError> = {}) =>
      raise('onError', {
        nativeEvent: {
          url: props().source.uri,
          domain: 'net',
          code: -2,
          description: 'No connection',
          ...error,
        },
      }),
    /** The server answers the page with an error status, which the view shows like any other. */
    answerWith: (statusCode: number, url = props().source.uri) =>
      raise('onHttpError', { nativeEvent: { url, statusCode, description: '' } }),
    openWindow: (targetUrl: string) => raise('onOpenWindow', { nativeEvent: { targetUrl } }),
    endContentProcess: () =>
      raise(Platform.OS === 'android' ? 'onRenderProcessGone' : 'onContentProcessDidTerminate', {}),
  }
}
