/*
 * Connects the checkout page with the native payment sheet through a context. A configuration
 * message is checked and kept in a ref, `start` joins it with a payment type into a request, and
 * the request draws the sheet. The details entered go back to the page as a script event. A
 * configuration must arrive before `start`, which otherwise does nothing.
 */
import { useRef, useState, type ReactNode } from 'react'
import * as v from 'valibot'
import { pageEventScript } from '#/features/web-pages/pageScripts'
import { readJson } from '#/features/web-pages/readJson'
import { PaymentSheet } from '#/platform/payment-sheet/sdk'
import type { OpenSheet, PaymentData, PaymentError } from '#/platform/payment-sheet/types'
import { settings } from '#/platform/settings'
import { APP_NAME } from '#/platform/settings/appName'
import type { WebViewHandle } from '#/platform/web-view/types'
import { reportError } from '#/services/errors/reportError'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { AdyenContext } from './AdyenContext'

const RETURN_URL = 'vantarosmkt://'

const merchantID = settings.APPLE_PAY_MERCHANT_ID
/**
 * Without a merchant id the sheet gets no Apple Pay settings.
 */
const APPLE_PAY = merchantID ? { merchantID, merchantName: APP_NAME } : undefined

// Loose, because the payment service reads more of these records than we do.
const adyenConfigSchema = v.object({
  clientKey: v.pipe(v.string(), v.nonEmpty()),
  environment: v.fallback(v.string(), 'test'),
  amount: v.nullish(v.looseObject({ value: v.number(), currency: v.string() })),
  paymentMethodsResponse: v.looseObject({
    paymentMethods: v.array(v.looseObject({ type: v.string(), name: v.string() })),
  }),
})
/**
 * A configuration that fails the schema, say with an empty `clientKey`, becomes undefined and does
 * not fail the message. It therefore clears the one held before, while broken JSON leaves that in
 * place.
 */
const configMessage = v.object({ adyenConfig: v.fallback(v.optional(adyenConfigSchema), undefined) })

type AdyenConfig = v.InferOutput<typeof adyenConfigSchema>
/**
 * Holds the configuration as it was at `start`, so a later message does not alter a sheet already
 * requested.
 */
type SheetRequest = { opening: number; type: string; config: AdyenConfig; onSubmitted: () => void }

const NO_PAGE: PaymentError = { message: 'The checkout page is gone', errorCode: 'noWebView' }

/**
 * Reports the error and closes the sheet as unsuccessful. It also serves as `onError`, so a
 * cancelled payment is reported the same way.
 */
function fail({ message, errorCode }: PaymentError, sheet: OpenSheet) {
  void reportError('Flow.Error.Generic', {
    message: `Adyen native checkout error: ${message}`,
    statusCode: errorCode,
  })
  sheet.hide(false)
}

/** Lends the checkout page the native payment sheets. The page makes the payment; we only collect its details. */
export function AdyenHandler({ children }: { children: ReactNode }) {
  const { COUNTRY, WEB_UBO_URL } = useCountryConfig()
  const webviewRef = useRef<WebViewHandle>(null)
  // Not state: the page may ask for a sheet before we have drawn again.
  const adyenConfig = useRef<AdyenConfig>(undefined)
  const [request, setRequest] = useState<SheetRequest>()

  function handleAdyenConfig(text: string) {
    const message = readJson(text, configMessage)
    if (message) adyenConfig.current = message.adyenConfig
  }

  function start(type: string, onSubmitted: () => void) {
    const config = adyenConfig.current
    // The number rises with each request, 1 and then 2, so asking for the same type twice still
    // makes a distinct opening.
    if (config) setRequest((last) => ({ opening: (last?.opening ?? 0) + 1, type, config, onSubmitted }))
  }

  function submit({ paymentMethod }: PaymentData, sheet: OpenSheet) {
    // Leaves before `onSubmitted`, so the caller is not told of a payment that no page received.
    if (!webviewRef.current) return fail(NO_PAGE, sheet)
    webviewRef.current.injectJavaScript(pageEventScript(WEB_UBO_URL, 'native-adyen-submit', paymentMethod))
    request?.onSubmitted()
    sheet.hide(true)
  }

  // The request is not cleared after use, so the sheet component stays mounted once opened.
  // Closing goes through `hide`, and the next opening shows as a new number.
  return (
    <AdyenContext value={{ handleAdyenConfig, start, webviewRef }}>
      {children}
      {request && (
        <PaymentSheet
          opening={request.opening}
          type={request.type}
          configuration={{
            countryCode: COUNTRY,
            returnUrl: RETURN_URL,
            clientKey: request.config.clientKey,
            environment: request.config.environment,
            amount: request.config.amount ?? undefined,
            applepay: APPLE_PAY,
          }}
          paymentMethods={request.config.paymentMethodsResponse}
          onSubmit={submit}
          onError={fail}
        />
      )}
    </AdyenContext>
  )
}
