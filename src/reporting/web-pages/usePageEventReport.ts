/*
 * Maps each event that a page can name to one of the app's reports and returns a function that
 * looks the event up and runs it. The name is first made canonical, then sought in the table; a
 * design kit event outside the table is passed on under its own name, and anything else is ignored
 * without an error. Fields are parsed inside the entries, so a bad field rejects the returned
 * promise and the caller learns that the message was not reported.
 */
import * as v from 'valibot'
import { trackFeatureEvent } from '#/services/flags/trackFeatureEvent'
import { getToggle } from '#/services/toggles/getToggle'
import { useAppSelector } from '#/state/hooks'
import { mapQuickAuthenticationReportData as signUpData } from '../reports/mapQuickAuthenticationReportData'
import { useReportAuthentication } from '../reports/useReportAuthentication'
import { useReportCheckout } from '../reports/useReportCheckout'
import { useReportInteract } from '../reports/useReportInteract'
import { useReportProduct } from '../reports/useReportProduct'
import { swrveEvent } from '../senders/swrveEvent'
import type { EventProperties } from '../senders/types'
import { useLatest } from '../senders/useLatest'
import { getScreenClass, getScreenName } from './screenNames'
import {
  cartFields,
  interactionFields,
  pageViewFields,
  paymentMethodFields,
  purchaseFields,
  validationFields,
} from './trackingMessages'
import { usePageVoucherReports } from './usePageVoucherReports'
import { getEventCanonicalName, isCoreAnalyticEvent, WebViewEvent } from './WebViewEvent'

/**
 * The sign-in location is meant for the quick sign-up entries; the other entries written out here
 * ignore it.
 */
type PageReport = (fields: EventProperties, authLocation?: string) => Promise<void> | void

/** Turns a page's event into the app's own report of it. Rejects when the event lacks a field that is needed. */
export function usePageEventReport() {
  const interact = useReportInteract()
  const product = useReportProduct()
  const checkout = useReportCheckout()
  const account = useReportAuthentication()
  const vouchers = usePageVoucherReports()
  // Read when an event arrives, so that a cart report carries the order id of that moment and not
  // of the render that built the table.
  const latestOrderId = useLatest(useAppSelector((state) => state.currentOrderDetailsReducer.orderId))

  // Keys are the names as pages send them. Checkout, ErrorPage and Pretotyping have no entry, so
  // these events resolve without a report.
  const reports: Record<string, PageReport> = {
    [WebViewEvent.Purchase]: (fields) => product.reportPurchase(v.parse(purchaseFields, fields)),
    [WebViewEvent.PageView]: async (fields) => {
      // Throws for a missing or invalid address, which rejects the event. A valid address whose
      // path fits no pattern gives undefined, and then nothing is reported.
      const screenName = getScreenName(v.parse(pageViewFields, fields)['Full Page Url'])
      if (screenName) await interact.reportScreenView(screenName, getScreenClass(screenName))
      // Tied to the exact name in the screen name table: a path such as /basket gives 'Web
      // Basket'. Renaming it there would silently stop this feature event.
      if (screenName === 'Web Basket') trackFeatureEvent('checkout-details')
    },
    [WebViewEvent.Interaction]: (fields) => {
      const { Label, Value } = v.parse(interactionFields, fields)
      return interact.reportInteraction(Label, Value)
    },
    [WebViewEvent.ValidationMessage]: (fields) =>
      interact.reportValidationMessage(v.parse(validationFields, fields)),
    [WebViewEvent.PaymentMethod]: (fields) =>
      product.reportPaymentMethod(v.parse(paymentMethodFields, fields)),
    // These three fields go on as the page sent them, with no schema, so a missing one does not
    // reject the event.
    [WebViewEvent.PaymentError]: (fields) =>
      product.reportPaymentError(
        fields['Payment Error Title'],
        fields['Payment Error Code'],
        fields['Payment Error Message'],
      ),
    [WebViewEvent.QuickSignupAccountLoginSuccess]: (fields, location) =>
      account.reportAccountLoginSuccess(signUpData(fields), location),
    [WebViewEvent.QuickSignupAccountCreationSuccess]: (fields, location) =>
      account.reportCreateAccountSuccess(signUpData(fields), location),
    [WebViewEvent.QuickSignupAccountCreationFail]: (fields, location) =>
      account.reportCreateAccountFail(signUpData(fields), fields.error_message, location),
    [WebViewEvent.QuickSignupAccountForgotPassword]: (fields, location) =>
      account.reportForgotPassword(signUpData(fields), location),
    [WebViewEvent.QuickSignupAccountCreationAttempt]: (fields, location) =>
      account.reportCreateAccountAttempt(signUpData(fields), location),
    [WebViewEvent.FeedbackSubmitted]: () => {
      // The toggle is read at each event, so a change applies without a new render.
      if (!getToggle('swrve-feedback-status')) return
      swrveEvent().sendSwrveGenericEvent('feedback_status', { feedbackSubmitted: true })
    },
    [WebViewEvent.AddToCart]: (fields) => {
      const { event_source, items } = v.parse(cartFields, fields)
      // The app's own product list is left empty, and the page's items go in the last argument,
      // unchecked beyond being a list.
      return product.reportProductAddToCart([], event_source, latestOrderId(), undefined, undefined, items)
    },
    [WebViewEvent.RemoveFromCart]: (fields) =>
      product.reportProductRemoveFromCart(
        [],
        latestOrderId(),
        undefined,
        undefined,
        v.parse(cartFields, fields).items,
      ),
    [WebViewEvent.VoucherEntered]: vouchers.onEntered,
    [WebViewEvent.VoucherProcessed]: vouchers.onProcessed,
    [WebViewEvent.VoucherRemoved]: vouchers.onRemoved,
    [WebViewEvent.RememberMyDetails]: checkout.reportRememberMyDetails,
    [WebViewEvent.BeginCheckout]: checkout.reportBeginCheckout,
    [WebViewEvent.CancelCheckout]: checkout.reportCancelCheckout,
    [WebViewEvent.LoginAttempt]: checkout.reportLoginAttempt,
    [WebViewEvent.CheckoutDetailPrefilled]: checkout.reportCheckoutDetailPrefilled,
  }

  return async (event: string, fields: EventProperties, authLocation?: string) => {
    const name = getEventCanonicalName(event)
    // Only the table's own keys count. A plain look-up of 'constructor' would find the function
    // that every object inherits and call it as a report.
    if (Object.hasOwn(reports, name)) await reports[name]?.(fields, authLocation)
    else if (isCoreAnalyticEvent(name)) interact.reportEvent(name, fields)
  }
}
