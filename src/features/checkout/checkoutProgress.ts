import {
  MY_DETAILS_TITLE,
  PAYMENT_TITLE,
  PLACE_ORDER_TITLE,
  TRACKER_TITLE,
  TWO_TAP_CHECKOUT_TITLE,
} from '#/components/breadcrumb/checkoutTitles'

const keyTitleMap = {
  details: MY_DETAILS_TITLE,
  payment: PAYMENT_TITLE,
  processing: PAYMENT_TITLE,
  tracker: TRACKER_TITLE,
  'place-order': PLACE_ORDER_TITLE,
  'two-tap-checkout': TWO_TAP_CHECKOUT_TITLE,
}

type Step = keyof typeof keyTitleMap

export type CheckoutProgress = {
  step: Step
  /** A text key. */
  title: string
  /** Hides the breadcrumb and stops the swipe gestures. */
  isLocked: boolean
  /** The error view is showing. */
  hasFailed: boolean
}

export type ProgressEvent =
  { type: 'message'; text: string } | { type: 'payment-error' | 'load-failed' | 'load-started' }

export const FIRST_STEP: CheckoutProgress = {
  step: 'details',
  title: MY_DETAILS_TITLE,
  isLocked: false,
  hasFailed: false,
}

const isStep = (text: string): text is Step => Object.hasOwn(keyTitleMap, text)

/** Money is moving, or has moved. */
const isCommitted = (step: Step) => step === 'processing' || step === 'tracker'

function afterMessage(progress: CheckoutProgress, text: string): CheckoutProgress {
  if (isStep(text)) return { ...progress, step: text, title: keyTitleMap[text], isLocked: isCommitted(text) }
  return isCommitted(progress.step) ? progress : { ...progress, title: MY_DETAILS_TITLE, isLocked: false }
}

export function checkoutProgress(progress: CheckoutProgress, event: ProgressEvent): CheckoutProgress {
  switch (event.type) {
    case 'message':
      return afterMessage(progress, event.text)
    case 'payment-error':
      return { ...progress, isLocked: false }
    case 'load-failed':
      return { ...progress, hasFailed: true }
    case 'load-started':
      return { ...progress, hasFailed: false }
  }
}

export function backAction({ step, title, hasFailed }: CheckoutProgress) {
  if (step === 'processing') return hasFailed ? 'previous-screen' : 'blocked'
  if (title === MY_DETAILS_TITLE || title === TWO_TAP_CHECKOUT_TITLE) return 'basket'
  return title === TRACKER_TITLE ? 'new-order' : 'previous-page'
}
