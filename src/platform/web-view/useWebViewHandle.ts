import { useImperativeHandle, type Ref, type RefObject } from 'react'
import type { WebViewHandle } from './types'

/** Gives the caller one handle for good, whichever view is behind it at the time. */
export function useWebViewHandle(ref: Ref<WebViewHandle> | undefined, view: RefObject<WebViewHandle | null>) {
  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript: (script) => view.current?.injectJavaScript(script),
      postMessage: (data) => view.current?.postMessage(data),
      reload: () => view.current?.reload(),
      stopLoading: () => view.current?.stopLoading(),
      goBack: () => view.current?.goBack(),
    }),
    [view],
  )
}
