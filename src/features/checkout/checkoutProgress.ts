import {
  MY_DETAILS_TITLE,
  PAYMENT_TITLE,
  PLACE_ORDER_TITLE,
  TRACKER_TITLE,
  TWO_TAP_CHECKOUT_TITLE,
} from '#/components/breadcrumb/checkoutTitles'
import { withoutFragment } from '#/features/web-pages/withoutFragment'
import type { NavigationState } from '#/platform/web-view/types'
import type { PaymentStage } from '#/services/routing/paymentStage'
import type { Destination } from './checkoutAddresses'

const keyTitleMap = {
  details: MY_DETAILS_TITLE,
  payment: PAYMENT_TITLE,
  processing: PAYMENT_TITLE,
  tracker: TRACKER_TITLE,
  'place-order': PLACE_ORDER_TITLE,
  'two-tap-checkout': TWO_TAP_CHECKOUT_TITLE,
}

type Step = keyof typeof keyTitleMap

/** The steps on which the customer chooses how to pay. */
const PAYING_STEPS: Step[] = ['payment', 'place-order', 'two-tap-checkout']

export type CheckoutProgress = {
  /** The last that the page has named. */
  step: Step
  /** A text key. */
  title: string
  /** Whose move the payment waits for. A bank can be given up, to pay otherwise; the site cannot. */
  turn: 'customer' | 'bank' | 'site'
  /** A page that has yet to speak: it is still loading, or has loaded without a word. */
  awaitedPage?: 'loading' | 'silent'
  url?: string
  /** The page on show is not the site's, such as a bank's. */
  isOutside?: boolean
  canGoBack?: boolean
  /** The error view stands in for the page. */
  hasFailed?: boolean
  /** What to load when the customer tries again. Without it, that is what the app has asked for itself. */
  retryUrl?: string
}

export type ProgressEvent =
  | { type: 'message'; text: string }
  | { type: 'load-failed'; url: string }
  | { type: 'payment-error' | 'card-submitted' | 'load-ended' | 'load-overdue' | 'load-again' }
  | { type: 'load-requested'; url: string; destination?: Destination }
  | { type: 'moved'; page: NavigationState; destination?: Destination }

export const FIRST_STEP: CheckoutProgress = { step: 'details', title: MY_DETAILS_TITLE, turn: 'customer' }

/** Back from a bank, or restored in the middle of a payment: only the site knows how it went. */
export const AWAITING_OUTCOME: CheckoutProgress = {
  step: 'payment',
  title: PAYMENT_TITLE,
  turn: 'site',
  awaitedPage: 'loading',
  hasFailed: false,
}

const isStep = (text: string): text is Step => Object.hasOwn(keyTitleMap, text)

const isSamePage = (url: string, other = '') => withoutFragment(url) === withoutFragment(other)

function afterMessage(progress: CheckoutProgress, text: string): CheckoutProgress {
  if (!isStep(text)) return stageOf(progress) ? progress : { ...progress, title: MY_DETAILS_TITLE }
  return {
    ...progress,
    step: text,
    title: keyTitleMap[text],
    turn: text === 'processing' ? 'site' : 'customer',
    awaitedPage: undefined,
    hasFailed: false,
  }
}

type Heading = { url: string; destination?: Destination }

function afterRequest(progress: CheckoutProgress, { url, destination }: Heading): CheckoutProgress {
  if (destination === 'outcome' && progress.step !== 'tracker')
    return { ...progress, ...AWAITING_OUTCOME, retryUrl: url }
  const isChoosing = progress.turn === 'customer' && PAYING_STEPS.includes(progress.step)
  return destination === 'app' && isChoosing ? { ...progress, turn: 'bank' } : progress
}

function afterMove(
  progress: CheckoutProgress,
  { page, destination }: Extract<ProgressEvent, { type: 'moved' }>,
): CheckoutProgress {
  const { url, canGoBack, loading } = page
  // Android announces a server's error page after its status, and the end of a page that is already being left.
  if (isSamePage(url, progress.url)) return { ...progress, canGoBack }

  const isOutside = destination === 'outside'
  const moved = { ...progress, url, isOutside, canGoBack, hasFailed: false }
  if (isOutside && PAYING_STEPS.includes(progress.step))
    return { ...moved, turn: 'bank', awaitedPage: undefined }
  // The load filter has not heard of a form that the bank's page posts.
  return loading && progress.turn !== 'site' ? afterRequest(moved, { url, destination }) : moved
}

export function checkoutProgress(progress: CheckoutProgress, event: ProgressEvent): CheckoutProgress {
  switch (event.type) {
    case 'message':
      return afterMessage(progress, event.text)
    case 'payment-error':
      return { ...progress, turn: 'customer', awaitedPage: undefined }
    case 'card-submitted':
      // Only the site can take the card, and its page may have been left while the sheet was open.
      return progress.isOutside ? progress : { ...progress, turn: 'site', awaitedPage: undefined }
    case 'load-requested':
      return afterRequest(progress, event)
    case 'moved':
      return afterMove(progress, event)
    case 'load-ended':
      return progress.awaitedPage ? { ...progress, awaitedPage: 'silent' } : progress
    case 'load-failed':
      return { ...progress, url: event.url, retryUrl: event.url, hasFailed: true }
    case 'load-overdue':
      return { ...progress, hasFailed: true }
    case 'load-again':
      return { ...progress, awaitedPage: 'loading', hasFailed: false }
  }
}

/** Hides the breadcrumb and stops the swipe gestures. */
export const isLocked = ({ step, turn }: CheckoutProgress) => step === 'tracker' || turn === 'site'

export function stageOf({ step, turn }: CheckoutProgress): PaymentStage | undefined {
  if (step === 'tracker') return 'placed'
  return turn === 'customer' ? undefined : 'paying'
}

export function backAction(progress: CheckoutProgress) {
  const { step, title, turn, awaitedPage, canGoBack, hasFailed } = progress
  // A processing page that has reported an error still goes on to the next step by itself.
  if (turn === 'site' || step === 'processing')
    return hasFailed || awaitedPage === 'silent' ? 'previous-screen' : 'blocked'
  if (step === 'tracker') return 'new-order'

  const isFirstStep = title === MY_DETAILS_TITLE || title === TWO_TAP_CHECKOUT_TITLE
  return (isFirstStep && turn !== 'bank') || canGoBack === false ? 'basket' : 'previous-page'
}
