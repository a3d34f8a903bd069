import noop from 'lodash/noop'
import { useEffect, useRef, useState } from 'react'
import * as v from 'valibot'
import { useUpsellOffers } from '#/features/basket/place-order/useUpsellOffers'
import { analyticsService } from '#/platform/analytics/sdk'
import type { LoadError } from '#/platform/web-view/types'
import { reportWebViewError } from '#/reporting/web-pages/reportWebViewError'
import { useReportWebView } from '#/reporting/web-pages/useReportWebView'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { navigate } from '#/services/routing/navigationRef'
import { useAppDispatch } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import type { BasketWithErrors } from '#/state/types'
import { parseWebViewMessage } from './parseWebViewMessage'

const basketOutline = v.object({ lines: v.array(v.object({})) })

/** The site hands on the backend's own answer, so only a message that holds no basket at all is refused. */
const isBasket = (payload: unknown): payload is BasketWithErrors => v.is(basketOutline, payload)

/**
 * Acts on what the menu's page posts. `hasLoaded` stays true from its first load on, until another address is shown or
 * the page fails or is taken off the screen.
 */
export function useMenuMessages(address: string, isPageShown: boolean) {
  const dispatch = useAppDispatch()
  const { COUNTRY } = useCountryConfig()
  const { reportWebView } = useReportWebView()
  const { openHardUpsell, isAwaitingPrice } = useUpsellOffers()
  const [loadedAddress, setLoadedAddress] = useState<string>()
  if (!isPageShown && loadedAddress) setLoadedAddress(undefined)
  const stopTrace = useRef<() => void>(noop)

  useEffect(() => {
    stopTrace.current = analyticsService.startTrace('webview_menu_load', { country: COUNTRY })
  }, [COUNTRY])

  async function onMessage(text: string) {
    if (await reportWebView(text)) return
    const { type, payload } = parseWebViewMessage(text)

    switch (type) {
      case 'checkout':
        return openHardUpsell()
      case 'login':
        return navigate('login')
      case 'web-basket-updated':
        if (isBasket(payload)) dispatch(rootActions.replaceBasket(payload))
        return
      case 'web-menu-loaded':
        trackFeatureEvent('menu-loaded')
        setLoadedAddress(address)
        stopTrace.current()
        stopTrace.current = noop
    }
  }

  function onError(error: LoadError) {
    setLoadedAddress(undefined)
    reportWebViewError('FailToOpenWebView.Menu')(error)
  }

  return { onMessage, onError, hasLoaded: loadedAddress === address, isAwaitingPrice }
}
