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
  /**
   * Why the page has not named its step: it has yet to, has taken too long or failed to load, or the bank has the word,
   * on a page outside the site or in an app of its own.
   */
  page?: 'awaited' | 'silent' | 'failed' | 'outside' | 'app'
  url?: string
  canGoBack?: boolean
  /** The page that was asked for last. Without it, that is the one that the app has asked for itself. */
  askedUrl?: string
}

export type ProgressEvent =
  | { type: 'message'; text: string }
  | { type: 'load-failed' | 'load-again'; url: string }
  | { type: 'payment-error' | 'card-submitted' | 'load-overdue' | 'page-ended' }
  | { type: 'load-requested'; url: string; destination?: Destination }
  | { type: 'moved'; page: NavigationState; destination?: Destination }

export const FIRST_STEP: CheckoutProgress = { step: 'details', title: MY_DETAILS_TITLE, turn: 'customer' }

/** Back from a bank, or restored in the middle of a payment: only the site knows how it went. */
export const AWAITING_OUTCOME: CheckoutProgress = {
  step: 'payment',
  title: PAYMENT_TITLE,
  turn: 'site',
  page: 'awaited',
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
    page: undefined,
  }
}

/** A processing page goes on to the next step by itself, even when it has reported an error. */
export const isSiteBusy = ({ step, turn }: CheckoutProgress) => turn === 'site' || step === 'processing'

/** Whether the customer need not wait for the page any longer. */
const hasWaited = ({ page }: CheckoutProgress) => page === 'failed' || page === 'silent'

/** Whether the bank has the word. The customer need not answer, and may have no way to. */
const isBankAsking = ({ page }: CheckoutProgress) => page === 'outside' || page === 'app'

type Heading = { url: string; destination?: Destination }

function afterRequest(progress: CheckoutProgress, { url, destination }: Heading): CheckoutProgress {
  const { step, turn } = progress
  // A page that keeps reloading without a word would otherwise be waited for without end.
  const page = hasWaited(progress) ? progress.page : 'awaited'
  if (destination === 'outcome' && step !== 'tracker')
    return { ...progress, ...AWAITING_OUTCOME, page, askedUrl: url }
  // The site goes on by itself: to the bank, to the tracker or back to the payment.
  const isPage = destination === 'site' || destination === 'outside'
  if (isPage && isSiteBusy(progress)) return { ...progress, page, askedUrl: url }
  if (destination !== 'app') return progress
  // A bank's page that opens its app is still the page that the view shows.
  if (isSiteBusy(progress)) return progress.page === 'outside' ? progress : { ...progress, page: 'app' }
  const isChoosing = turn === 'customer' && PAYING_STEPS.includes(step)
  return isChoosing ? { ...progress, turn: 'bank' } : progress
}

function afterMove(
  progress: CheckoutProgress,
  { page: { url, canGoBack, loading }, destination }: Extract<ProgressEvent, { type: 'moved' }>,
): CheckoutProgress {
  const { step, turn, page, askedUrl } = progress
  // A bank names no step. So its page need only come, also when it is tried again or asks for another code.
  const isAwaitedBank = destination === 'outside' && page === 'awaited' && isSamePage(url, askedUrl)
  // Android announces a server's error page after its status, and the end of a page that is already being left.
  if (isSamePage(url, progress.url) && !isAwaitedBank) return { ...progress, canGoBack }

  const moved = { ...progress, url, canGoBack }
  if (destination === 'outside')
    return { ...moved, page: 'outside', turn: PAYING_STEPS.includes(step) ? 'bank' : turn }
  if (turn === 'site') return { ...moved, askedUrl: url, page: isBankAsking(progress) ? 'awaited' : page }
  const left = { ...moved, page: undefined }
  // The load filter has not heard of a form that the bank's page posts.
  return loading ? afterRequest(left, { url, destination }) : left
}

export function checkoutProgress(progress: CheckoutProgress, event: ProgressEvent): CheckoutProgress {
  const { turn, page } = progress
  switch (event.type) {
    case 'message':
      return afterMessage(progress, event.text)
    case 'payment-error':
      return { ...progress, turn: 'customer', page: undefined }
    case 'card-submitted':
      // Only the site can take the card, and its page may have been left while the sheet was open.
      return page === 'outside' ? progress : { ...progress, turn: 'site', page: undefined }
    case 'load-requested':
      return afterRequest(progress, event)
    case 'moved':
      return afterMove(progress, event)
    case 'load-failed':
      return { ...progress, url: event.url, askedUrl: event.url, page: 'failed' }
    case 'load-overdue':
      // A page that has reported an error may be telling the customer why, so nothing covers it.
      return { ...progress, page: page ? 'failed' : 'silent' }
    case 'page-ended':
      // It is loaded again by itself, and what it said before no longer counts.
      return turn === 'site' && (!page || page === 'app') ? { ...progress, page: 'awaited' } : progress
    case 'load-again':
      return { ...progress, askedUrl: event.url, page: 'awaited' }
  }
}

/** Whether the site owes the customer a page, such as the payment step after a refusal. */
export const isAwaitingPage = ({ step, turn, page }: CheckoutProgress) =>
  page === 'awaited' || (page === undefined && step === 'processing' && turn === 'customer')

/** Hides the breadcrumb and stops the swipe gestures. */
export const isLocked = ({ step, turn }: CheckoutProgress) => step === 'tracker' || turn === 'site'

export function stageOf({ step, turn }: CheckoutProgress): PaymentStage | undefined {
  if (step === 'tracker') return 'placed'
  return turn === 'customer' ? undefined : 'paying'
}

export function backAction(progress: CheckoutProgress) {
  const { step, title, turn, canGoBack } = progress
  // The page before may be the one that has led to the bank, and would do so again.
  if (isSiteBusy(progress))
    return hasWaited(progress) || isBankAsking(progress) ? 'previous-screen' : 'blocked'
  if (step === 'tracker') return 'new-order'

  const isFirstStep = title === MY_DETAILS_TITLE || title === TWO_TAP_CHECKOUT_TITLE
  return (isFirstStep && turn !== 'bank') || canGoBack === false ? 'basket' : 'previous-page'
}
