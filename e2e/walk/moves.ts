import { SCRIPTS } from '../../sandbox/site/page'
import { customerTokenExpiringIn } from '../../test/customerTokenExpiringIn'
import { loginPage, replaceToken } from '../support/accountSteps'
import { checkoutPage, payWith } from '../support/checkoutSteps'
import { expect } from '../support/fixture'
import { fillFields } from '../support/orderSteps'
import type { Sight } from './look'
import type { Control } from './reachableControls'
import type { Move, Walk } from './Walk'

const PRICING = 'validateBasket'
const LOOK_UP = 'customerDetailsQuery'
/** The page that ends a payment, and the script without which it says nothing. */
const TRACKER = ['/nativeAppTracker', `${SCRIPTS}/nativeAppTracker`]
const awaitsTracker = (walk: Walk) => TRACKER.some((target) => walk.hasTrouble(target))
/** What an order's details wait for. */
const DETAILS = ['store', 'orderingTimeSlots', 'storeSearch', 'deliverySearch', '/google']
const MINIMUM_ORDER = 22
const REFUSED_CARD = '4000 0000 0000 0002'

/** Chance alone would seldom get as far as a payment, so the way forward is the likeliest. */
const ONWARD = 240
const SIDEWAYS = 8
const SELDOM = 3

type Weight = number | ((sight: Sight, walk: Walk) => number)

const findAll = ({ controls }: Sight, name: RegExp) => controls.filter((control) => name.test(control.name))
const find = (sight: Sight, name: RegExp) => findAll(sight, name)[0]

/** The basket meets the minimum for a delivery, or may once it is priced. */
const isEnough = ({ stored }: Sight) => {
  const { lines, total } = stored.basketReducer.basket
  return total === null ? lines.length > 0 : total >= MINIMUM_ORDER
}
const whileShopping = (sight: Sight) => (isEnough(sight) ? SELDOM : ONWARD)
const onceEnough = (sight: Sight) => (isEnough(sight) ? ONWARD : 0)

/** A move that begins at one of the controls of this name, and so can be made only while one is within reach. */
function at(
  name: RegExp,
  weight: Weight,
  make: (walk: Walk, control: Control, sight: Sight, choice: number) => Promise<unknown>,
): Move {
  return {
    name: name.source,
    weight: (sight, walk) =>
      !find(sight, name) ? 0 : typeof weight === 'number' ? weight : weight(sight, walk),
    make: async (walk, sight, choice) => {
      const controls = findAll(sight, name)
      const control = controls[choice % controls.length]
      if (control) await make(walk, control, sight, choice)
    },
  }
}

const tap = (name: RegExp, weight: Weight = ONWARD) =>
  at(name, weight, (walk, control, sight) => walk.press(control, sight))

/** Types into a field, unless what that leads to is on screen already. Typing again seldom helps. */
const type = (field: RegExp, text: string, leadsTo: RegExp) =>
  at(
    field,
    (sight, { trail }) => (find(sight, leadsTo) ? 0 : trail.at(-1) === field.source ? SELDOM : ONWARD),
    async ({ page }, { x, y }) => {
      await page.mouse.click(x, y, { clickCount: 3 })
      await page.keyboard.insertText(text)
    },
  )

const anyTime = (name: string, weight: number, make: Move['make']): Move => ({
  name,
  weight: () => weight,
  make,
})

/** Millbrook is closed today. */
const STORE_ROW = /^(Vantaro's )?(Northgate|Harbourside|Millbrook)\./
const SUBURB_ROW = /Australia\. (Northgate|Millbrook)|^(Northgate|Millbrook).*Australia/
const PIZZA = /^Double Pepperoni$/
const MENU_TAB = /^Menu$/

const STARTING: Move[] = [
  tap(/^Pick Up$/, (sight) => (find(sight, /^Confirm$/) ? ONWARD / 4 : ONWARD)),
  tap(/^Delivery$/, (sight) => (find(sight, /^Confirm$/) ? ONWARD / 4 : ONWARD)),
  ...['Northgate', 'Millbrook'].map((place) => type(/suburb or postcode/i, place, /Northgate|Millbrook/)),
  tap(SUBURB_ROW),
  tap(STORE_ROW),
  tap(/^(Manual Pickup|Enter address manually)$/),
  type(/delivery address/i, '5 Lantern', /5 Lantern Parade/),
  tap(/^(?!Deliver).*5 Lantern Parade/),
  tap(/^(?!Deliver).*12 Wattle Street/),
  tap(/^Add New Address$/),
  at(/^Find Address$/, ONWARD, async ({ page }) => {
    await fillFields(page, { 'Street Number': '5', Street: 'Lantern Parade', Suburb: 'Harbourside' })
    await page.getByRole('button', { name: 'Find Address' }).click()
  }),
  {
    ...tap(/^(Order )?Now/, (sight) => (find(sight, /^Choose Time$/) ? SELDOM : ONWARD)),
    // A linked product may have waited for the menu, and a running order's new time has yet to be confirmed.
    leadsTo: /^(Menu$|Add To Order|Confirm$)/,
  },
  tap(/^(Order|Pick Up|Delivery) Later/, (sight) => (find(sight, /^Choose Time$/) ? 0 : ONWARD / 2)),
  at(/^Choose Time$/, ONWARD, async ({ page }, { x, y }) => {
    const lastOption = page.getByRole('listitem').getByRole('button').last()
    if (!(await lastOption.isVisible())) await page.mouse.click(x, y)
    await lastOption.click()
    await page.getByRole('button', { name: /^(Schedule Order|(Pick Up|Delivery) Later)/ }).click()
  }),
  tap(/^(Continue|Confirm|OK|Yes, .*)$/),
]

const CHANGING_DETAILS: Move[] = [
  tap(/^(Pick Up|Deliver\w*) .+,/, (sight) => (isEnough(sight) ? ONWARD / 4 : 1)),
  tap(/^Change Order Details$/i),
  tap(/^Edit$/, (sight) => (find(sight, /^Confirm$/) ? ONWARD : 0)),
  tap(/^(Continue Order|Keep My Order|close|back)$/i, SIDEWAYS),
]

const SHOPPING: Move[] = [
  tap(MENU_TAB, (sight) => (find(sight, /^(Pizzas|menu-web-scene)/) ? SELDOM : whileShopping(sight))),
  tap(/^Pizzas/, (sight) => (find(sight, PIZZA) ? 0 : whileShopping(sight))),
  tap(PIZZA, whileShopping),
  tap(/^Add To Order/),
  tap(/^(My Order|View Basket)/, (sight) => (find(sight, /^Checkout,/) ? 0 : onceEnough(sight))),
  tap(/^Redeem$/, ONWARD / 4),
  tap(/^(Checkout,|Place Order)/, onceEnough),
  tap(/^(Skip|Try again|No thanks)/i),
  at(/^menu-web-scene$/, ONWARD, async ({ device }, _, sight) => {
    const name = isEnough(sight) ? /^(View order|Checkout)/ : /^(The Whole Shop|Add to order|Add more items)/
    const next = device.webView('menu-web-scene').getByRole('button', { name })
    if (await next.isVisible()) await next.click()
  }),
]

function onCheckout(step: string, name: string, weight: number, make: Move['make']): Move {
  return { name, weight: ({ checkout }) => (checkout?.step === step ? weight : 0), make }
}

const pressOnSite = ({ device }: Walk, name: RegExp) =>
  checkoutPage(device).getByRole('button', { name }).click()

const METHODS = ['Cash', 'Card', 'Bank'] as const

async function pay({ trail, device }: Walk, choice: number) {
  const method = METHODS[choice % METHODS.length] ?? 'Cash'
  trail.push(method)
  await payWith(device, method)
}

const answerBank = (answer: string, weight: number) =>
  onCheckout('bank', answer, weight, ({ device }) =>
    checkoutPage(device).getByRole('link', { name: answer }).click(),
  )

const PAYING: Move[] = [
  onCheckout('details', 'enter the details', ONWARD, (walk) => pressOnSite(walk, /^Continue to payment/)),
  onCheckout('payment', 'pay', ONWARD / 3, (walk, _, choice) => pay(walk, choice)),
  at(/^Card number$/, ONWARD / 4, ({ page }) => page.getByLabel('Card number').fill(REFUSED_CARD)),
  tap(/^Pay \$/),
  answerBank('Approve', ONWARD),
  answerBank('Decline', ONWARD / 4),
  ...TRACKER.flatMap((target): Move[] => [
    onCheckout('payment', `pay, and "${target}" is slow`, ONWARD / 2, (walk, _, choice) => {
      // A payment that was given up at the bank may have left it so.
      if (!walk.hasTrouble(target)) walk.hold(target)
      return pay(walk, choice)
    }),
    {
      name: `"${target}" comes`,
      weight: (_, walk) => (walk.hasTrouble(target) ? ONWARD / 3 : 0),
      make: (walk) => walk.recover(target),
    },
  ]),
  onCheckout('loading', 'back, for want of a page', ONWARD / 2, ({ device }) => device.pressBack()),
  tap(/^New Order$/),
]

const LINKS = [
  'vantaros://?storeNo=1001',
  'vantaros://?storeNo=1003',
  'vantaros://?categoryCode=Menu.Pizza',
  'vantaros://?pc=PIZZA.MARGHERITA',
  'vantaros://?vc=WELCOME',
  'vantaros://?vc=WELCOME&vb=1',
  'vantaros://delivery',
  'vantaros://pickup',
]

const STRAYING: Move[] = [
  anyTime('back', SIDEWAYS, ({ device }) => device.pressBack()),
  anyTime('any control', SIDEWAYS, async (walk, sight, choice) => {
    // The other moves know their controls by the English names.
    const others = sight.controls.filter(({ name }) => !/^(English|Language|Country)/.test(name))
    const control = others[choice % others.length]
    if (!control) return
    walk.trail.push(`"${control.name}"`)
    await walk.press(control, sight)
  }),
  ...LINKS.map((link) => anyTime(link, 1, (walk, sight) => walk.openLink(link, sight))),
]

const MINUTE = 60_000
const DAY = 24 * 60 * MINUTE

async function relaunch({ page }: Walk) {
  await page.reload()
  await expect(
    page.getByRole('button').or(page.locator('iframe')).filter({ visible: true }).first(),
  ).toBeVisible()
}

async function letPass(time: number, { page, sandbox }: Walk) {
  const now = (await page.evaluate(() => Date.now())) + time
  sandbox.setClock(now)
  await page.clock.setSystemTime(now)
}

/** The flags are read again when the app comes to the foreground. */
async function leaveAndReturn({ device, untilAtRest }: Walk) {
  await device.sendToBackground()
  await device.bringToForeground()
  await untilAtRest()
}

const whenSignedIn = (weight: number) => (sight: Sight) => (sight.customerId ? weight : 0)

const MISHAPS: Move[] = [
  anyTime('a relaunch', SIDEWAYS, relaunch),
  anyTime('a relaunch 70 minutes later', 1, async (walk) => {
    await letPass(70 * MINUTE, walk)
    await relaunch(walk)
  }),
  anyTime('a trip to the background', SIDEWAYS / 2, leaveAndReturn),
  anyTime('an outage', SIDEWAYS / 2, async (walk) => {
    for (const isDown of [true, false]) {
      walk.sandbox.setFlags({ 'oops-all': isDown })
      await leaveAndReturn(walk)
    }
  }),
  {
    name: 'a relaunch after the token has expired',
    weight: whenSignedIn(1),
    make: async (walk) => {
      await replaceToken(walk.page, customerTokenExpiringIn(-60))
      await relaunch(walk)
    },
  },
  {
    name: 'the next pricing is answered with a 401',
    weight: whenSignedIn(1),
    make: ({ sandbox }) => sandbox.fail(PRICING, { status: 401 }, { times: 1 }),
  },
]

/** An order lasts for a day, so these may end it. Nobody waits that long for the bank or the tracker. */
const LONG_ABSENCES: Move[] = [
  anyTime('a relaunch a day later', 1, async (walk) => {
    await letPass(DAY + MINUTE, walk)
    await relaunch(walk)
  }),
  anyTime('a day in the background', 1, async (walk) => {
    await walk.device.sendToBackground()
    await letPass(DAY + MINUTE, walk)
    await walk.device.bringToForeground()
  }),
].map((move) => ({
  ...move,
  weight: (sight, walk) =>
    awaitsTracker(walk) || sight.checkout?.step === 'bank' ? 0 : move.weight(sight, walk),
}))

const isChoosing = ({ stored }: Sight) => !stored.currentOrderDetailsReducer.isStarted

/** One at a time, and only what this road needs. On the menu the order's details are settled. */
const troubleWith = (target: string): Move[] => {
  const weight = ({ orderPill }: Sight, walk: Walk) => {
    const isUseless = (orderPill && DETAILS.includes(target)) || walk.sandbox.requests(target).length === 0
    return isUseless || walk.hasTrouble() ? 0 : SELDOM
  }
  return [
    { name: `"${target}" turns slow`, weight, make: (walk) => walk.hold(target) },
    { name: `"${target}" starts to fail`, weight, make: (walk, _, choice) => walk.fail(target, choice) },
    {
      name: `"${target}" recovers`,
      weight: (_, walk) => (walk.hasTrouble(target) ? SIDEWAYS * 2 : 0),
      make: (walk) => walk.recover(target),
      // An answer may complete a choice that is under way, but comes too late for any other.
      isMishap: (sight, walk) => !isChoosing(sight) && !walk.awaitsLinkedStore,
    },
  ]
}

const ACCOUNT: Move[] = [
  tap(/^(logout|login|Sign in)$/i, SIDEWAYS),
  tap(/^(Confirm )?Sign Out$/),
  at(/^webview-login$/, ONWARD, async ({ device }, _, __, choice) => {
    const logIn = loginPage(device).getByRole('button', { name: 'Log in', exact: true })
    // The same view also shows the form for a new account.
    if (!(await logIn.isVisible())) return device.pressBack()
    await loginPage(device)
      .getByLabel('Email')
      .fill(choice % 2 ? 'leo@example.com' : 'mia@example.com')
    await logIn.click()
  }),
]

/** Trouble tells most when there is something to lose. */
function likelierWithBasket(move: Move): Move {
  return { ...move, weight: (sight, walk) => move.weight(sight, walk) * (isEnough(sight) ? 4 : 1) }
}

export const MOVES: Move[] = [
  ...STARTING,
  ...CHANGING_DETAILS,
  ...SHOPPING,
  ...PAYING,
  ...STRAYING.map(likelierWithBasket),
  ...LONG_ABSENCES,
  ...ACCOUNT,
  ...MISHAPS.map((move) => ({ ...likelierWithBasket(move), isMishap: () => true })),
  ...[PRICING, LOOK_UP, ...DETAILS].flatMap(troubleWith).map(likelierWithBasket),
]
