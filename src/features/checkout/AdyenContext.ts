import noop from 'lodash/noop'
import { createContext, use, type RefObject } from 'react'
import type { WebViewHandle } from '#/platform/web-view/types'

type Adyen = {
  /** Takes the whole text of the page's "adyen-config" message. */
  handleAdyenConfig: (message: string) => void
  /** Opens the sheet of a payment-method type, with the configuration received last. */
  start: (type: string, onSubmitted: () => void) => void
  /** The checkout's web view, which receives what the customer enters. */
  webviewRef: RefObject<WebViewHandle | null>
}

export const AdyenContext = createContext<Adyen>({
  handleAdyenConfig: noop,
  start: noop,
  webviewRef: { current: null },
})

export function useAdyenHandler(): Adyen {
  return use(AdyenContext)
}
