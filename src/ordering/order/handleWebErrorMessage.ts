/*
 * Turns an error name posted by a web page into an alert. The name selects a translation key and
 * an English fallback, and the page title selects the namespace. An unknown name shows nothing and
 * returns false.
 */
import type { TFunction } from 'i18next'
import { alerts } from '#/platform/alerts'

/** The errors that the checkout and tracker pages post. */
const WebErrorMessageName = { GENERIC: 'error', ORDER_CANCEL: 'error-order-cancelled' } as const

/**
 * In a Map, a message such as `constructor` finds nothing, where a plain object would return an
 * inherited member.
 */
const ErrorMessageMap = new Map<string, { key: string; defaultValue: string }>([
  [
    WebErrorMessageName.GENERIC,
    {
      key: 'Order Unrecoverable Error Message',
      defaultValue: "Sorry, something's gone wrong. Please call us to complete your order.",
    },
  ],
  [
    WebErrorMessageName.ORDER_CANCEL,
    {
      key: 'OrderCancelled',
      defaultValue:
        "Thank you for ordering Vantaro's, unfortunately we could not connect you to your pizza tracking. Please check your inbox for an order confirmation email with an ETA, or contact your store for any questions. (ER7)",
    },
  ],
])

const TRACKER_TITLE = 'OrderPlaced'

/** Shows the alert of a page's error message, and tells whether the message was one. */
export function handleWebErrorMessage(
  message: string,
  t: TFunction,
  currentTitle: string = TRACKER_TITLE,
): boolean {
  const error = ErrorMessageMap.get(message)
  if (!error) return false
  // Any title but `OrderPlaced` means the checkout; a title left out means the tracker.
  const namespace = currentTitle === TRACKER_TITLE ? 'tracker' : 'checkout'
  alerts.show('', t(`${namespace}:${error.key}`, { defaultValue: error.defaultValue }))
  return true
}
