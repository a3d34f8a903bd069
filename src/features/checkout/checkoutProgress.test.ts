import {
  backAction,
  checkoutProgress,
  FIRST_STEP,
  isAwaitingPage,
  stageOf,
  type ProgressEvent,
} from './checkoutProgress'

const says = (text: string): ProgressEvent => ({ type: 'message', text })

const asksFor = (destination: 'site' | 'outcome' | 'outside' | 'app'): ProgressEvent => ({
  type: 'load-requested',
  url: `https://${destination}.example`,
  destination,
})

/** Where the view is, as of an answer from there. The load filter need not have heard of it. */
const isAt = (destination: 'site' | 'outcome' | 'outside'): ProgressEvent => ({
  type: 'moved',
  destination,
  page: {
    url: `https://${destination}.example`,
    loading: true,
    canGoBack: true,
    canGoForward: false,
    navigationType: 'other',
  },
})

const SUBMITS_CARD: ProgressEvent = { type: 'card-submitted' }
const REFUSES: ProgressEvent = { type: 'payment-error' }
const ENDS: ProgressEvent = { type: 'page-ended' }
const IS_OVERDUE: ProgressEvent = { type: 'load-overdue' }
const FAILS: ProgressEvent = { type: 'load-failed', url: 'https://outcome.example' }
const TRIES_AGAIN: ProgressEvent = { type: 'load-again', url: 'https://outcome.example' }

/** The server's error page is announced after its status, and then tried again. */
const FAILS_AT_BANK: ProgressEvent[] = [
  { type: 'load-failed', url: 'https://outside.example' },
  isAt('outside'),
  { type: 'load-again', url: 'https://outside.example' },
]

const PAYMENT = says('payment')
const PROCESSING = says('processing')
const TRACKER = says('tracker')

type Outcome = [back: ReturnType<typeof backAction>, stage: ReturnType<typeof stageOf>, isAwaiting: boolean]

test.each<[string, ProgressEvent[], Outcome]>([
  ['the details, before or after they speak', [], ['basket', undefined, false]],
  ['the payment', [PAYMENT], ['previous-page', undefined, false]],

  ['a bank’s page', [PAYMENT, isAt('outside')], ['previous-page', 'paying', false]],
  ['a bank’s app', [PAYMENT, asksFor('app')], ['previous-page', 'paying', false]],
  ['a bank given up', [PAYMENT, isAt('outside'), isAt('site'), PAYMENT], ['previous-page', undefined, false]],
  ['a bank tried again', [PAYMENT, ...FAILS_AT_BANK, isAt('outside')], ['previous-page', 'paying', false]],
  ['a form posted by a bank', [PAYMENT, isAt('outside'), isAt('outcome')], ['blocked', 'paying', true]],

  ['a submitted card', [PAYMENT, SUBMITS_CARD], ['blocked', 'paying', false]],
  ['a submitted card whose page ends', [PAYMENT, SUBMITS_CARD, ENDS], ['blocked', 'paying', true]],
  ['a card for a page since left', [isAt('outside'), SUBMITS_CARD], ['basket', undefined, false]],

  ['an outcome that loads', [PAYMENT, asksFor('outcome')], ['blocked', 'paying', true]],
  ['an outcome that has loaded', [PAYMENT, asksFor('outcome'), isAt('outcome')], ['blocked', 'paying', true]],
  ['an outcome that fails', [PAYMENT, asksFor('outcome'), FAILS], ['previous-screen', 'paying', false]],
  ['an outcome tried again', [asksFor('outcome'), FAILS, TRIES_AGAIN], ['blocked', 'paying', true]],
  ['a silent outcome', [asksFor('outcome'), IS_OVERDUE], ['previous-screen', 'paying', false]],
  [
    'a silent outcome that loads late',
    [asksFor('outcome'), IS_OVERDUE, isAt('outcome')],
    ['previous-screen', 'paying', false],
  ],
  [
    'a silent outcome that keeps reloading',
    [asksFor('outcome'), IS_OVERDUE, asksFor('outcome')],
    ['previous-screen', 'paying', false],
  ],

  [
    'a tracker that loads after a card',
    [PAYMENT, SUBMITS_CARD, asksFor('site')],
    ['blocked', 'paying', true],
  ],

  ['an order being placed', [PROCESSING], ['blocked', 'paying', false]],
  ['an order being placed as the page ends', [PROCESSING, ENDS], ['blocked', 'paying', true]],
  ['3-D Secure that loads', [PROCESSING, asksFor('outside')], ['blocked', 'paying', true]],
  [
    '3-D Secure that loads for a card',
    [PAYMENT, SUBMITS_CARD, asksFor('outside')],
    ['blocked', 'paying', true],
  ],
  ['3-D Secure', [PROCESSING, isAt('outside')], ['previous-screen', 'paying', false]],
  [
    '3-D Secure that asks for another code',
    [PROCESSING, isAt('outside'), asksFor('outside'), isAt('outside')],
    ['previous-screen', 'paying', false],
  ],
  ['3-D Secure as the page ends', [PROCESSING, isAt('outside'), ENDS], ['previous-screen', 'paying', false]],
  ['the way back from it', [PROCESSING, isAt('outside'), isAt('site')], ['blocked', 'paying', true]],
  [
    '3-D Secure in the bank’s app',
    [PAYMENT, SUBMITS_CARD, asksFor('app')],
    ['previous-screen', 'paying', false],
  ],
  [
    '3-D Secure in that app as the page ends',
    [PAYMENT, SUBMITS_CARD, asksFor('app'), ENDS],
    ['blocked', 'paying', true],
  ],
  [
    '3-D Secure on a page that opens that app, as the page ends',
    [PROCESSING, isAt('outside'), asksFor('app'), ENDS],
    ['previous-screen', 'paying', false],
  ],
  [
    'the way back from that app',
    [PAYMENT, SUBMITS_CARD, asksFor('app'), asksFor('outcome')],
    ['blocked', 'paying', true],
  ],
  [
    'another card after that app',
    [PAYMENT, SUBMITS_CARD, asksFor('app'), SUBMITS_CARD],
    ['blocked', 'paying', false],
  ],

  ['a refusal', [PROCESSING, REFUSES], ['blocked', undefined, true]],
  ['a refusal that leads nowhere', [PROCESSING, REFUSES, IS_OVERDUE], ['previous-screen', undefined, false]],
  ['a refusal that leads on', [PROCESSING, REFUSES, asksFor('site')], ['blocked', undefined, true]],

  ['a tracker that loads', [PROCESSING, asksFor('site')], ['blocked', 'paying', true]],
  ['a tracker that has loaded', [PROCESSING, asksFor('site'), isAt('site')], ['blocked', 'paying', true]],
  ['a placed order', [PROCESSING, asksFor('site'), TRACKER], ['new-order', 'placed', false]],
  ['a placed order, paid for again', [TRACKER, asksFor('outcome')], ['new-order', 'placed', false]],
])('%s: the way back, the stage, and whether a page is awaited', (_, events, outcome) => {
  const progress = events.reduce(checkoutProgress, FIRST_STEP)
  expect([backAction(progress), stageOf(progress), isAwaitingPage(progress)]).toEqual(outcome)
})
