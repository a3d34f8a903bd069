import * as v from 'valibot'
import { useNavigateToAuth } from '#/features/auth/useNavigateToAuth'
import { useNewOrder } from '#/features/tracker/useNewOrder'
import { readJson } from '#/features/web-pages/readJson'
import { useReportWebView } from '#/reporting/web-pages/useReportWebView'
import { WebViewEvent } from '#/reporting/web-pages/WebViewEvent'
import { useFeatureBool } from '#/services/flags/useFeature'
import { useAppSelector } from '#/state/hooks'
import { getBasket } from '#/state/selectors/basketSelectors'
import { useAdyenHandler } from './AdyenContext'
import type { CheckoutProgress, ProgressEvent } from './checkoutProgress'
import { useRecordPlacedOrder } from './useRecordPlacedOrder'

const paymentError = v.object({ data: v.object({ event: v.literal(WebViewEvent.PaymentError) }) })
const sheetRequest = v.object({ paymentMethodType: v.string() })

/** The handler of what the checkout page posts. The first rule that knows a message takes it. */
export function useCheckoutMessages(
  { step, title }: CheckoutProgress,
  advance: (event: ProgressEvent) => void,
) {
  const basketId = useAppSelector((state) => getBasket(state).id)
  const offersSignIn = useFeatureBool('UniversalAuthentication')
  const { handleAdyenConfig, start } = useAdyenHandler()
  const { reportWebView } = useReportWebView()
  const { handleOrderError } = useNewOrder()
  const { handleNavigateToAuth } = useNavigateToAuth()
  const recordPlacedOrder = useRecordPlacedOrder()

  function openSheet(text: string) {
    const request = readJson(text, sheetRequest)
    if (request) start(request.paymentMethodType, () => advance({ type: 'card-submitted' }))
  }

  return async (text: string) => {
    if (readJson(text, paymentError)) return advance({ type: 'payment-error' })
    if (text.startsWith('{"type":"adyen-config"')) return handleAdyenConfig(text)
    if (text.startsWith('{"type":"start-native-payment"')) return openSheet(text)
    if (await reportWebView(text)) return
    if (handleOrderError(text, title)) return
    if (offersSignIn && handleNavigateToAuth(text, step, basketId)) return

    advance({ type: 'message', text })
    if (text === 'tracker') recordPlacedOrder()
  }
}
