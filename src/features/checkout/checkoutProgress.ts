import {
  MY_DETAILS_TITLE,
  PAYMENT_TITLE,
  PLACE_ORDER_TITLE,
  TRACKER_TITLE,
  TWO_TAP_CHECKOUT_TITLE,
} from '#/components/breadcrumb/checkoutTitles'
import { withoutFragment } from '#/features/web-pages/withoutFragment'
import type { PaymentStage } from '#/services/routing/paymentStage'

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
  /** The step is ours, not the page's, which is still loading or has loaded without naming one. */
  awaitedPage?: 'loading' | 'silent'
  /** The page that the error view stands in for. */
  failedUrl?: string
}

export type ProgressEvent =
  | { type: 'message'; text: string }
  | { type: 'load-failed' | 'moved'; url: string }
  | { type: 'payment-error' | 'payment-return' | 'load-ended' }

export const FIRST_STEP: CheckoutProgress = { step: 'details', title: MY_DETAILS_TITLE, isLocked: false }

/** Back from a payment app, or restored in the middle of a payment: only the site knows how it went. */
export const AWAITING_OUTCOME: CheckoutProgress = {
  step: 'processing',
  title: keyTitleMap.processing,
  isLocked: true,
  awaitedPage: 'loading',
}

const isStep = (text: string): text is Step => Object.hasOwn(keyTitleMap, text)

/** Money is moving, or has moved. */
const isCommitted = (step: Step) => step === 'processing' || step === 'tracker'

function afterMessage(progress: CheckoutProgress, text: string): CheckoutProgress {
  if (isStep(text)) return { step: text, title: keyTitleMap[text], isLocked: isCommitted(text) }
  return isCommitted(progress.step) ? progress : { ...progress, title: MY_DETAILS_TITLE, isLocked: false }
}

export function checkoutProgress(progress: CheckoutProgress, event: ProgressEvent): CheckoutProgress {
  switch (event.type) {
    case 'message':
      return afterMessage(progress, event.text)
    case 'payment-error':
      return { ...progress, isLocked: false }
    case 'payment-return':
      return progress.step === 'tracker' ? progress : { ...progress, ...AWAITING_OUTCOME }
    case 'load-ended':
      return progress.awaitedPage ? { ...progress, awaitedPage: 'silent' } : progress
    case 'load-failed':
      return { ...progress, failedUrl: withoutFragment(event.url) }
    case 'moved':
      // Android announces a server's error page after its status.
      return hasFailed(progress) && withoutFragment(event.url) !== progress.failedUrl
        ? { ...progress, failedUrl: undefined }
        : progress
  }
}

export const hasFailed = ({ failedUrl }: CheckoutProgress) => failedUrl !== undefined

export function stageOf({ step }: CheckoutProgress): PaymentStage | undefined {
  if (step === 'processing') return 'paying'
  return step === 'tracker' ? 'placed' : undefined
}

export function backAction(progress: CheckoutProgress) {
  const { step, title, awaitedPage } = progress
  if (step === 'processing')
    return hasFailed(progress) || awaitedPage === 'silent' ? 'previous-screen' : 'blocked'
  if (title === MY_DETAILS_TITLE || title === TWO_TAP_CHECKOUT_TITLE) return 'basket'
  return title === TRACKER_TITLE ? 'new-order' : 'previous-page'
}
