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
import { destinationOf } from './checkoutAddresses'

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
  /** The last that the page has named, or that its address or a submitted card gives away. */
  step: Step
  /** A text key. */
  title: string
  /** The site has the payment, or has placed the order: no breadcrumb, and no swipe to another page. */
  isLocked: boolean
  /**
   * Why the site's page has not named its step. "awaited" if it has yet to come, "silent" if nobody need wait for it:
   * a bank has the word, on a page or in an app of its own, or a refused payment has led nowhere.
   */
  page?: 'awaited' | 'silent'
  /** The phone has ended the page while a bank's app had the word. That the payment step comes back gives nothing up. */
  isAppAsked?: boolean
  /** A page has failed to load, or has been awaited for too long. */
  hasFailed?: boolean
  /** The page to ask for again. Without it, that is the one that the app has asked for itself. */
  askedUrl?: string
  /** The page that the view shows. */
  url?: string
  canGoBack?: boolean
}

export type ProgressEvent =
  | { type: 'message'; text: string }
  | { type: 'payment-error' | 'card-submitted' | 'load-overdue' | 'page-ended' }
  | { type: 'load-requested' | 'load-failed' | 'load-again'; url: string }
  | { type: 'moved'; page: NavigationState }

export const FIRST_STEP: CheckoutProgress = { step: 'details', title: MY_DETAILS_TITLE, isLocked: false }

/** Back from a bank, or restored in the middle of a payment: only the site knows how it went. */
export const AWAITING_OUTCOME: CheckoutProgress = {
  step: 'processing',
  title: PAYMENT_TITLE,
  isLocked: true,
  page: 'awaited',
}

const isStep = (text: string): text is Step => Object.hasOwn(keyTitleMap, text)

function afterMessage(progress: CheckoutProgress, text: string): CheckoutProgress {
  if (!isStep(text)) return stageOf(progress) ? progress : { ...progress, title: MY_DETAILS_TITLE }
  const isLocked = text === 'processing' || text === 'tracker'
  const page = progress.isAppAsked && !isLocked ? 'silent' : undefined
  return {
    ...progress,
    step: text,
    title: keyTitleMap[text],
    isLocked,
    page,
    isAppAsked: false,
    hasFailed: false,
  }
}

/** The view has set out for another page, or a page has opened an app. */
function afterHeading(progress: CheckoutProgress, url: string, site: string): CheckoutProgress {
  const destination = destinationOf(url, site)
  if (!destination || progress.step === 'tracker') return progress
  if (destination === 'app') return { ...progress, page: 'silent', hasFailed: false }
  // A bank's page can be given up to pay otherwise, unless the processing page has led there and would do so again.
  if (destination === 'outside')
    return { ...progress, isLocked: progress.step === 'processing', page: 'silent', hasFailed: false }
  // A page that has failed stays so until it speaks. One that keeps reloading would otherwise be awaited without end.
  if (destination === 'outcome') return { ...progress, ...AWAITING_OUTCOME, askedUrl: url }
  if (progress.isLocked || (destination === 'passage' && stageOf(progress)))
    return { ...progress, isLocked: true, page: 'awaited', askedUrl: url }
  return { ...progress, hasFailed: false }
}

/** Whether a page is a bank's, or anyone else's but the site's. */
const isOutside = (url: string | undefined, site: string) => destinationOf(url ?? '', site) === 'outside'

function afterMove(progress: CheckoutProgress, page: NavigationState, site: string): CheckoutProgress {
  const { url, canGoBack, loading } = page
  const moved = { ...progress, url, canGoBack }
  // Android announces a server's error page after its status, and the end of a page that is already being left.
  if (withoutFragment(url) === withoutFragment(progress.url ?? '')) return moved
  // The load filter has not heard of a form that a page posts. Once loaded, a page of the site may have spoken already.
  return loading || isOutside(url, site) ? afterHeading(moved, url, site) : moved
}

/** `site` is the ordering site's address. */
export function checkoutProgress(
  progress: CheckoutProgress,
  event: ProgressEvent,
  site: string,
): CheckoutProgress {
  const { step, isLocked, page, url } = progress
  switch (event.type) {
    case 'message':
      return afterMessage(progress, event.text)
    case 'payment-error':
      return { ...progress, isLocked: false, page: undefined, hasFailed: false }
    case 'card-submitted': {
      // Only the payment step can take the card, and it may have been left while the sheet was open.
      const hasLeft =
        isOutside(url, site) || page === 'awaited' || step === 'processing' || step === 'tracker'
      return hasLeft ? progress : { ...progress, step: 'payment', isLocked: true, page: undefined }
    }
    case 'load-requested':
      return afterHeading(progress, event.url, site)
    case 'moved':
      return afterMove(progress, event.page, site)
    case 'load-failed':
      return {
        ...afterHeading(progress, event.url, site),
        url: event.url,
        askedUrl: event.url,
        hasFailed: true,
      }
    case 'load-again':
      // If the customer may have paid, only the site knows. A view that has failed is replaced, and its history with it.
      return afterHeading(
        {
          ...progress,
          isLocked: stageOf(progress) !== undefined,
          page: 'awaited',
          hasFailed: false,
          canGoBack: false,
        },
        event.url,
        site,
      )
    case 'load-overdue':
      // A page that has reported an error may be telling the customer why, so nothing covers it.
      return page ? { ...progress, hasFailed: true } : { ...progress, page: 'silent' }
    case 'page-ended':
      // The view loads the page again by itself, and what the page said before no longer counts.
      if (isOutside(url, site)) return progress
      return {
        ...progress,
        page: isLocked ? 'awaited' : page,
        isAppAsked: progress.isAppAsked || page === 'silent',
      }
  }
}

/** A processing page goes on to the next step by itself, even when it has reported an error. */
const isSiteBusy = ({ step, isLocked }: CheckoutProgress) => isLocked || step === 'processing'

/** Whether the site owes the customer a page, such as the payment step after a refusal. */
export function isAwaitingPage(progress: CheckoutProgress) {
  const { step, isLocked, page, hasFailed } = progress
  return !hasFailed && (page === 'awaited' || (!page && step === 'processing' && !isLocked))
}

export function stageOf(progress: CheckoutProgress): PaymentStage | undefined {
  const { step, page } = progress
  if (step === 'tracker') return 'placed'
  // The details step leads to no bank, whatever it links to.
  return isSiteBusy(progress) || (page === 'silent' && step !== 'details') ? 'paying' : undefined
}

export function backAction(progress: CheckoutProgress) {
  const { step, title, page, hasFailed, canGoBack } = progress
  if (step === 'tracker') return 'new-order'
  // The page before may be the one that has led to the bank, and would do so again.
  if (isSiteBusy(progress)) return hasFailed || page === 'silent' ? 'previous-screen' : 'blocked'

  // A two-tap checkout can lead to a bank from its first step.
  const isFirstStep = title === MY_DETAILS_TITLE || title === TWO_TAP_CHECKOUT_TITLE
  return (isFirstStep && !stageOf(progress)) || canGoBack === false ? 'basket' : 'previous-page'
}
