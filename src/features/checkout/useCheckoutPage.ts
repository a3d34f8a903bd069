import { useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { isAboutUs, openOutside } from '#/features/web-pages/openOutside'
import { useUBOWebUrlValidation } from '#/features/web-pages/useUBOWebUrlValidation'
import { useWebViewParams } from '#/features/web-pages/useWebViewParams'
import { withoutBridgeFragment } from '#/features/web-pages/withoutBridgeFragment'
import { links } from '#/platform/links'
import { openIntent } from '#/platform/links/openIntent'
import type { LoadRequest, NavigationState } from '#/platform/web-view/types'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useSnackbar } from '#/services/snackbar/SnackbarContext'
import { deepLinkActions } from '#/state/actions/deepLinkActions'
import { useAppSelector, useAppStore } from '#/state/hooks'
import { rootActions } from '#/state/rootActions'
import { getBasket, selectIsBasketPriced } from '#/state/selectors/basketSelectors'
import { getPaymentReturn } from '#/state/selectors/deepLinkSelectors'
import { useAdyenHandler } from './AdyenContext'
import {
  checkoutAddress,
  correctedAddress,
  isPayconiq,
  isPaymentStep,
  isRestoredPaymentPage,
  judgeLoad,
  paymentReturnAddress,
  retryAddress,
  type AppData,
} from './checkoutAddresses'
import type { CheckoutProgress, ProgressEvent } from './checkoutProgress'

/** Decides what the checkout's web view loads, on the way out to a payment service and on the way back. */
export function useCheckoutPage(progress: CheckoutProgress, advance: (event: ProgressEvent) => void) {
  const { t } = useTranslation('checkout')
  const store = useAppStore()
  const { showSnackbar } = useSnackbar()
  const { webviewRef } = useAdyenHandler()
  const { isUBOWebUrlValid } = useUBOWebUrlValidation()
  const data: AppData = {
    site: useCountryConfig().WEB_UBO_URL,
    basketId: useAppSelector((state) => getBasket(state).id),
    fragment: useWebViewParams(),
  }

  // Placing the order empties the basket; a derived address would reload the page and lose the tracker.
  const [source, setSource] = useState(() => ({ uri: checkoutAddress(data), attempt: 0 }))
  /** A payment step that waits for the basket's price. Any other page that is loaded meanwhile takes its place. */
  const [nextStep, setNextStep] = useState<string>()

  /**
   * A second try at paying comes back to the address that is already the source, and must load all the same. So must
   * the page that has failed, which the view may still show.
   */
  function load(uri: string) {
    setNextStep(undefined)
    setSource((last) => ({ uri, attempt: last.attempt + Number(progress.hasFailed || uri === last.uri) }))
  }

  // A payment step that comes while the backend holds an older basket would show that one's total. So the details wait
  // for the price, but not once a session has run out here: then the page goes on with what it has shown. Whatever comes
  // after the payment step may be the outcome of a payment, and waits for nothing.
  const isPriced = useAppSelector(selectIsBasketPriced)
  const hasOldCookies = useAppSelector((state) => state.customerReducer.hasOldCookies)
  if (nextStep !== undefined && isPriced) load(retryAddress(nextStep, data))

  function mustWaitForPrice(url: string): boolean {
    return !isPriced && !hasOldCookies && progress.step === 'details' && isPaymentStep(url, data)
  }

  /** Asks for a page that the customer waits for. */
  function loadAgain(url: string) {
    advance({ type: 'load-again', url })
    load(url)
  }

  async function openPayconiq(url: string) {
    if (await links.canOpen(url).catch(() => false)) return openOutside(url)
    advance({ type: 'payment-error' })
    showSnackbar({ type: 'error', message: t('PayConiqAppPrompt') })
  }

  function handleShouldStartLoad({ url }: LoadRequest): boolean {
    advance({ type: 'load-requested', url })
    const verdict = judgeLoad(url, data)
    if (verdict.kind === 'open-outside') openOutside(url)
    if (verdict.kind === 'open-intent') void openIntent(withoutBridgeFragment(url))
    if (verdict.kind === 'open-payconiq') void openPayconiq(url)
    if (verdict.kind === 'load-instead') load(verdict.address)
    if (verdict.kind !== 'validate' || !isUBOWebUrlValid(url)) return false
    if (!mustWaitForPrice(url)) return true
    setNextStep(url)
    store.dispatch(rootActions.awaitPrice())
    return false
  }

  function onLinkPressed(page: NavigationState) {
    advance({ type: 'moved', page })
    const corrected = correctedAddress(page, data)

    if (isPayconiq(page.url) || isAboutUs(page.url) || corrected) webviewRef.current?.stopLoading()
    if (isPayconiq(page.url)) void openPayconiq(page.url)
    if (isAboutUs(page.url)) openOutside(page.url)
    if (corrected) load(corrected)
    if (isRestoredPaymentPage(page, data)) webviewRef.current?.reload()
  }

  const deepLinkingListener = useEffectEvent((link: string) => {
    store.dispatch(deepLinkActions.resetPaymentReturn())
    const address = paymentReturnAddress(link, data)
    // The page may have learnt of the payment by itself, and placed the order meanwhile.
    if (address && progress.step !== 'tracker') loadAgain(address)
  })
  useEffect(() => {
    function takeKeptLink() {
      const link = getPaymentReturn(store.getState())
      if (link) deepLinkingListener(link)
    }
    takeKeptLink()
    return store.subscribe(takeKeptLink)
  }, [store])

  const retry = () => loadAgain(retryAddress(progress.askedUrl ?? source.uri, data))

  return {
    source,
    awaitsPrice: nextStep !== undefined,
    handleShouldStartLoad,
    onLinkPressed,
    retry,
  }
}
