import {
  backAction,
  checkoutProgress,
  FIRST_STEP,
  isAwaitingPage,
  stageOf,
  type CheckoutProgress,
  type ProgressEvent,
} from './checkoutProgress'

const SITE = 'https://order.example'

const ADDRESSES = {
  site: `${SITE}/nativeAppTracker`,
  outcome: `${SITE}/nativeAppCheckout/processing`,
  passage: `${SITE}/form/resolve`,
  bank: 'https://bank.example/code',
  app: 'bankapp://approve',
}
type Place = keyof typeof ADDRESSES

const says = (text: string): ProgressEvent => ({ type: 'message', text })
const asksFor = (place: Place): ProgressEvent => ({ type: 'load-requested', url: ADDRESSES[place] })
const triesAgain = (place: Place): ProgressEvent => ({ type: 'load-again', url: ADDRESSES[place] })

/** Where the view is, as of an answer from there. The load filter need not have heard of it. */
const isAt = (place: Place): ProgressEvent => ({
  type: 'moved',
  page: {
    url: ADDRESSES[place],
    loading: true,
    canGoBack: true,
    canGoForward: false,
    navigationType: 'other',
  },
})

/** Android announces the server's error page after its status. */
const failsAt = (place: Place): ProgressEvent[] => [
  { type: 'load-failed', url: ADDRESSES[place] },
  isAt(place),
]

const SUBMITS_CARD: ProgressEvent = { type: 'card-submitted' }
const REFUSES: ProgressEvent = { type: 'payment-error' }
const ENDS: ProgressEvent = { type: 'page-ended' }
const IS_OVERDUE: ProgressEvent = { type: 'load-overdue' }

const PAYMENT = says('payment')
const PROCESSING = says('processing')
const TRACKER = says('tracker')

type Outcome = [back: ReturnType<typeof backAction>, stage: ReturnType<typeof stageOf>, isAwaiting: boolean]

test.each<[string, ProgressEvent[], Outcome]>([
  ['the details, before or after they speak', [], ['basket', undefined, false]],
  ['details that fail', failsAt('site'), ['basket', undefined, false]],
  ['a page that the details lead to by way of the site', [isAt('passage')], ['basket', undefined, false]],
  ['a page of others that the details link to', [isAt('bank')], ['basket', undefined, false]],
  ['the payment', [PAYMENT], ['previous-page', undefined, false]],
  ['a payment step that fails', [PAYMENT, ...failsAt('site')], ['previous-page', undefined, false]],
  [
    'a payment step that fails and is tried again',
    [PAYMENT, ...failsAt('site'), triesAgain('site')],
    ['basket', undefined, true],
  ],

  ['a bank’s page that loads', [PAYMENT, asksFor('bank')], ['previous-page', 'paying', false]],
  ['a bank’s page', [PAYMENT, isAt('bank')], ['previous-page', 'paying', false]],
  ['a bank’s page that fails', [PAYMENT, ...failsAt('bank')], ['previous-page', 'paying', false]],
  [
    'a bank’s page that is tried again, in a view without history',
    [PAYMENT, ...failsAt('bank'), triesAgain('bank')],
    ['basket', 'paying', false],
  ],
  [
    'a bank that was left for a payment step that fails, and is tried again',
    [PAYMENT, isAt('bank'), ...failsAt('site'), triesAgain('site')],
    ['blocked', 'paying', true],
  ],
  ['a bank’s app', [PAYMENT, asksFor('app')], ['previous-page', 'paying', false]],
  ['a bank that is being left', [PAYMENT, isAt('bank'), isAt('site')], ['previous-page', 'paying', false]],
  ['a bank given up', [PAYMENT, isAt('bank'), isAt('site'), PAYMENT], ['previous-page', undefined, false]],
  ['a form posted by a bank', [PAYMENT, isAt('bank'), isAt('outcome')], ['blocked', 'paying', true]],
  [
    'a form posted by a bank that fails',
    [PAYMENT, isAt('bank'), ...failsAt('outcome')],
    ['previous-screen', 'paying', false],
  ],

  ['a submitted card', [PAYMENT, SUBMITS_CARD], ['blocked', 'paying', false]],
  [
    'its 3-D Secure by way of the site, given up to pay otherwise',
    [PAYMENT, SUBMITS_CARD, isAt('site'), asksFor('bank')],
    ['previous-page', 'paying', false],
  ],
  [
    'a confirmed code on its way',
    [PAYMENT, SUBMITS_CARD, isAt('bank'), isAt('passage')],
    ['blocked', 'paying', true],
  ],
  [
    '3-D Secure for a restored payment page that says nothing',
    [SUBMITS_CARD, isAt('bank')],
    ['previous-page', 'paying', false],
  ],
  ['a two-tap checkout’s bank', [says('two-tap-checkout'), isAt('bank')], ['previous-page', 'paying', false]],
  ['a submitted card whose page ends', [PAYMENT, SUBMITS_CARD, ENDS], ['blocked', 'paying', true]],
  [
    'a submitted card whose page fails',
    [PAYMENT, SUBMITS_CARD, ENDS, ...failsAt('site')],
    ['previous-screen', 'paying', false],
  ],
  ['a card for an order since placed', [PAYMENT, TRACKER, SUBMITS_CARD], ['new-order', 'placed', false]],
  [
    'a card for a payment step since left',
    [PAYMENT, asksFor('outcome'), SUBMITS_CARD],
    ['blocked', 'paying', true],
  ],
  ['a card for a page since left', [PAYMENT, isAt('bank'), SUBMITS_CARD], ['previous-page', 'paying', false]],

  ['an outcome that loads', [PAYMENT, asksFor('outcome')], ['blocked', 'paying', true]],
  ['an outcome that has loaded', [PAYMENT, asksFor('outcome'), isAt('outcome')], ['blocked', 'paying', true]],
  ['an outcome that fails', [PAYMENT, ...failsAt('outcome')], ['previous-screen', 'paying', false]],
  ['an outcome tried again', [...failsAt('outcome'), triesAgain('outcome')], ['blocked', 'paying', true]],
  ['a silent outcome', [asksFor('outcome'), IS_OVERDUE], ['previous-screen', 'paying', false]],
  [
    'a silent outcome that keeps reloading',
    [asksFor('outcome'), IS_OVERDUE, asksFor('outcome'), isAt('outcome')],
    ['previous-screen', 'paying', false],
  ],
  [
    'a silent outcome that speaks late',
    [asksFor('outcome'), IS_OVERDUE, PROCESSING],
    ['blocked', 'paying', false],
  ],

  ['an order being placed', [PROCESSING], ['blocked', 'paying', false]],
  ['an order being placed as the page ends', [PROCESSING, ENDS], ['blocked', 'paying', true]],
  ['3-D Secure that loads', [PROCESSING, asksFor('bank')], ['previous-screen', 'paying', false]],
  ['3-D Secure', [PROCESSING, isAt('bank')], ['previous-screen', 'paying', false]],
  [
    '3-D Secure after a processing page that says nothing',
    [PAYMENT, asksFor('outcome'), asksFor('bank')],
    ['previous-screen', 'paying', false],
  ],
  [
    '3-D Secure by way of the site',
    [PROCESSING, isAt('site'), isAt('bank')],
    ['previous-screen', 'paying', false],
  ],
  [
    '3-D Secure that asks for another code',
    [PROCESSING, isAt('bank'), asksFor('bank'), isAt('bank')],
    ['previous-screen', 'paying', false],
  ],
  ['3-D Secure as the page ends', [PROCESSING, isAt('bank'), ENDS], ['previous-screen', 'paying', false]],
  ['the way back from it', [PROCESSING, isAt('bank'), isAt('site')], ['blocked', 'paying', true]],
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
    'the payment step that comes back after that, while that app is asked',
    [PAYMENT, SUBMITS_CARD, asksFor('app'), ENDS, PAYMENT],
    ['previous-page', 'paying', false],
  ],
  [
    '3-D Secure on a page that opens that app, as the page ends',
    [PROCESSING, isAt('bank'), asksFor('app'), ENDS],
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

  ['a refusal', [PROCESSING, REFUSES], ['blocked', 'paying', true]],
  ['a refusal that leads nowhere', [PROCESSING, REFUSES, IS_OVERDUE], ['previous-screen', 'paying', false]],
  ['a refusal that leads on', [PROCESSING, REFUSES, asksFor('site')], ['blocked', 'paying', true]],

  ['a tracker that loads', [PROCESSING, asksFor('site')], ['blocked', 'paying', true]],
  ['a tracker that has loaded', [PROCESSING, asksFor('site'), isAt('site')], ['blocked', 'paying', true]],
  ['a placed order', [PROCESSING, asksFor('site'), TRACKER], ['new-order', 'placed', false]],
  ['a placed order, paid for again', [TRACKER, asksFor('outcome')], ['new-order', 'placed', false]],
])('%s: the way back, the stage, and whether a page is awaited', (_, events, outcome) => {
  const progress = events.reduce<CheckoutProgress>(
    (last, event) => checkoutProgress(last, event, SITE),
    FIRST_STEP,
  )
  expect([backAction(progress), stageOf(progress), isAwaitingPage(progress)]).toEqual(outcome)
})
