/*
 * Feeds single events through the real pipeline, with mappers that return fixed records and a
 * transport that collects what would be sent. `eventsOf` builds a new sender for each call and
 * returns the collected events, so a test reads as an input and its output. The clock stands still
 * at `NOW`, which makes time stamps, the 30-day limit and the store's time offset exact.
 */
import type {
  BasketCouponFields,
  BasketLineFields,
  IngredientAction,
  KivEventInput,
} from '#/graphql/generated/types'
import { rootActions } from '#/state/rootActions'
import { createSendKivEvents } from './createSendKivEvents'
import {
  type KivEventInfo,
  KivInteractionEventType as Interaction,
  type ReportedBasket,
} from './kivEventInfo'
import type { CurrentOrderRecord, CustomerRecord, Menu } from './kivRecords'

/**
 * In Sydney this is 13:00 on a summer day, 11 hours ahead of UTC, which gives the offset of 660
 * minutes expected below.
 */
const NOW = Date.parse('2026-01-15T02:00:00.000Z')
const THIRTY_DAYS = 30 * 24 * 60 * 60 * 1000

const one = (code: string) => [{ ingredient: { code }, quantity: 1 }]
/**
 * The expected quantities start from these recipes: a large margherita has a classic base and one
 * basil, and wedges, which have no size, come with one aioli.
 */
const MENU: Menu = [
  {
    type: 'Product',
    code: 'margherita',
    sizes: [
      { code: 'small', recipe: { base: { code: 'thin' } } },
      { code: 'large', recipe: { base: { code: 'classic' }, toppings: one('basil') } },
    ],
  },
  { type: 'Product', code: 'wedges', sizes: [{ code: null, recipe: { options: one('aioli') } }] },
]

const media = { name: '', base: null, size: null }
const unchanged = { media, sauce: null, toppings: null, options: null, surcharges: null }
/**
 * The quantity is the size of the change, not the result: 'Add' 1 on a recipe that has 1 gives 2.
 */
const change = (action: IngredientAction, code: string, quantity = 1) => ({ action, code, quantity, media })
const portions = (count: number) =>
  Array.from({ length: count }, () => ({ ...unchanged, productCode: 'margherita' }))

function line(fields: Partial<BasketLineFields> = {}): BasketLineFields {
  const pizza = { productCode: 'margherita', sizeCode: 'large', quantity: 1, base: null, portions: null }
  // Later spreads win, so a test names only the fields that differ from a plain large margherita.
  return { type: 'BasketLine', itemNo: 1, totalPrice: 10, ...unchanged, ...pizza, ...fields }
}

function coupon(fields: Partial<BasketCouponFields>, lines: BasketLineFields[] = []): BasketCouponFields {
  return {
    type: 'BasketCoupon',
    couponNo: 2,
    code: 'DEAL',
    status: 'Valid',
    discount: 0,
    displayFormat: null,
    isLoyaltyRedemption: false,
    media: { name: '', description: null },
    items: [{ itemNo: 1, hasPrompt: false, hasSwaps: false, media: { prompt: null }, lines }],
    ...fields,
  }
}

function basketEvent(
  lines: ReportedBasket['lines'],
  actionType: string = rootActions.addLineToBasket.type,
  total: number | null = null,
) {
  // A null total stands for a basket without a price, which the event reports as 0.
  const validBasketSubResponse = { validateBasket: { basket: { lines, total, totalDiscount: 0 } } }
  return { type: 'BasketEvent', actionType, validBasketSubResponse } as const
}

type Setting = {
  enabled?: boolean
  menu?: Menu
  order?: Partial<CurrentOrderRecord>
  customer?: CustomerRecord
}

/**
 * `order` is merged into a default order, while `customer` replaces the default record completely.
 * Leaving both out gives a valid order id, an empty basket and no history.
 */
async function eventsOf(info: KivEventInfo, { enabled = true, menu = MENU, order, customer }: Setting = {}) {
  const events: KivEventInput[] = []
  await createSendKivEvents({
    isEnabled: () => enabled,
    transport: (event) => events.push(event),
    mappers: {
      getLocale: () => ({ language: 'en', countryCode: 'AU' }),
      getCurrentOrder: () => ({
        advanceOrderId: 'kiv-1',
        hasSelectedDeliveryAddress: false,
        isBasketEmpty: true,
        ...order,
      }),
      getCustomer: () => customer ?? { localOrderHistory: [] },
      getStore: () => ({ storeNumber: '7', timeZone: 'Australia/Sydney', menu }),
      getSession: () => ({ os: 'android' }),
    },
  }).sendKivEvents(info)
  // The transport is called before `sendKivEvents` resolves, so by now the list is complete.
  return events
}

const RESTART = {
  type: 'InteractionEvent',
  eventType: Interaction.OrderRestarted,
  locationPath: '/',
} as const

// Only timers and the clock are faked. Promises still settle by themselves, so most tests need not
// advance the time.
beforeEach(() => jest.useFakeTimers({ now: NOW }))
afterEach(() => jest.useRealTimers())

describe('every event', () => {
  test('describes the order, with the last 30 days of history and the summer-time offset of the store', async () => {
    const order = {
      basketHeaderData: { serviceMethod: 'Delivery', time: '2026-01-15T18:00:00+11:00' },
      paymentMethod: 'Cash',
      hasSelectedDeliveryAddress: true,
      displayAddress: '1 Fig Lane',
    }
    // One order is exactly 30 days old and the other a millisecond younger. Only the younger may
    // appear, as 2025-12-16T02:00:00.001Z.
    const localOrderHistory = [0, 1].map((ms) => ({ orderId: String(ms), createdOn: NOW - THIRTY_DAYS + ms }))

    // Ada has a name but no mobile number, so `customer` is undefined, and `toEqual` treats that
    // like a missing field.
    expect(
      await eventsOf(
        { type: 'NavigationEvent', location: '/' },
        { order, customer: { name: 'Ada', localOrderHistory } },
      ),
    ).toEqual([
      {
        countryCode: 'AU',
        kivId: 'kiv-1',
        dispatchType: 'Delivery',
        serviceMethodType: 'Delivery',
        channel: 'Digital',
        createdBy: 'Halvo',
        locale: 'en-AU',
        timeStamp: '2026-01-15T02:00:00.000Z',
        payment: { paymentMethod: 'Cash' },
        session: { os: 'android' },
        history: ['2025-12-16T02:00:00.001Z'],
        timing: { timingType: 'Wanted', wantedAtLocal: '2026-01-15T18:00:00+11:00' },
        store: { storeNumber: '7', timeZoneOffSet: 660 },
        delivery: { location: { display: '1 Fig Lane', type: 'PostalAddress' } },
        navigationEvent: { page: '/', step: 1800 },
      },
    ])
  })

  test('needs an order id, unless sending is off', async () => {
    const order = { advanceOrderId: '' }
    // The same empty id fails only when sending is on, because the switch is looked at before
    // anything is built.
    await expect(eventsOf(RESTART, { order })).rejects.toThrow('advanceOrderId can not be empty or null')
    expect(await eventsOf(RESTART, { order, enabled: false })).toEqual([])
  })
})

describe('journey steps', () => {
  // Each row gives the path, whether the basket is empty, and the step, where undefined means that
  // no event is sent. The near misses count as much as the hits: '/menus' is not below '/menu',
  // '/basket/1' is not '/basket', and the processing page needs its full prefix.
  test.each([
    ['/menu/pizza', true, 1100],
    ['/menu/pizza', false, 1200],
    ['/basket', false, 1200],
    ['/basket/1', false, undefined],
    ['/menus', true, undefined],
    ['/confirm-address', true, undefined],
    ['/nativeAppCheckout/processing/card', false, 1600],
    ['/checkout/processing/card', false, undefined],
  ])('%s with an empty basket: %s is step %s', async (location, isBasketEmpty, step) => {
    const events = await eventsOf({ type: 'NavigationEvent', location }, { order: { isBasketEmpty } })
    expect(events.map((event) => event.navigationEvent?.step)).toEqual(step ? [step] : [])
  })

  test('a restart empties the basket first', async () => {
    // One call gives two events, because the restart sends the emptied basket through the same
    // function before itself. The extra information is flattened to name:value pairs joined by
    // semicolons.
    expect(await eventsOf({ ...RESTART, additionalInfo: { reason: 'expired', attempt: 2 } })).toMatchObject([
      { kivId: 'kiv-1', basketEvent: { totalPrice: 0 } },
      {
        kivId: 'kiv-1',
        navigationEvent: { page: '/', step: 1000, additionalInfo: 'reason:expired;attempt:2' },
      },
    ])
  })
})

describe('basket events', () => {
  test('give resulting quantities, and list the lines of coupons last', async () => {
    // The recipe has one aioli and the change adds one, hence the quantity of 2 below.
    const wedges = line({ productCode: 'wedges', sizeCode: null, options: [change('Add', 'aioli')] })
    // Basil goes from 1 to 0 and is still listed, olive from 0 to 2. Onion would end at -1 and is
    // left out. The sauce pair becomes bbq with 1 and tomato with 0.
    const pizza = line({
      toppings: [change('Remove', 'basil'), change('Add', 'olive', 2), change('Add', 'onion', -1)],
      sauce: { add: 'bbq', remove: 'tomato', media: null },
    })
    // The coupon stands first in the basket, so finding its wedges last shows that the order was
    // changed. Its empty code is accepted only because it is a loyalty redemption.
    const [event] = await eventsOf(
      basketEvent([coupon({ code: '', isLoyaltyRedemption: true }, [wedges]), pizza]),
    )

    const ingredients = [
      { name: 'basil', portion: '0' },
      { name: 'olive', portion: '2' },
      { name: 'bbq', portion: '1' },
      { name: 'tomato', portion: '0' },
    ]
    expect(event?.basketEvent).toEqual({
      totalPrice: 0,
      discount: 0,
      coupons: [{ code: 'LoyaltyRedemptionCoupon', status: 'Valid' }],
      products: [
        {
          quantity: 1,
          code: 'margherita',
          size: 'large',
          base: 'classic',
          parts: { type: 'Ingredient', partsDetails: [{ partNumber: '0', ingredients }] },
        },
        { quantity: 1, code: 'wedges', size: 'N/A', sides: [{ name: 'aioli', quantity: 2 }] },
      ],
    })
  })

  // The numbering runs on from one count to the next, so that a half and a third don't share a
  // number.
  test.each([
    [1, ['0']],
    [2, ['1', '2']],
    [3, ['3', '4', '5']],
  ])('number %i portions as %j', async (count, numbers) => {
    const [event] = await eventsOf(basketEvent([line({ portions: portions(count) })]))
    expect(event?.basketEvent?.products?.[0]?.parts).toEqual({
      type: 'Product',
      partsDetails: numbers.map((partNumber) => ({ partNumber, product: 'margherita' })),
    })
  })

  // The limits from the wrong side: five portions where four are allowed, an empty code on an
  // ordinary coupon, and a removal from a product the menu doesn't list, where 0 minus 1 would
  // fall below zero.
  test.each([
    ['Basket line can not have more than 4 portions', line({ portions: portions(5) })],
    ['Coupon has no code', coupon({ code: '' })],
    [
      "Number of recipe ingredients: none. Change code 'basil' default quantity: 0. Change quantity: Remove 1.",
      line({ productCode: 'unlisted', toppings: [change('Remove', 'basil')] }),
    ],
  ])('fail with "%s"', (message, faultyLine) =>
    expect(eventsOf(basketEvent([faultyLine]))).rejects.toThrow(message),
  )

  // The same line would be sent if it had been added; only the action type differs.
  test('are not sent for a change of quantity', async () => {
    expect(await eventsOf(basketEvent([line()], rootActions.updateBasketLineQuantity.type))).toEqual([])
  })

  test('wait for a later event to bring the menu', async () => {
    // With an empty menu neither promise settles yet, so they are kept here and awaited at the
    // end.
    const waiting = [1, 2].map((total) =>
      eventsOf(basketEvent([line()], rootActions.addLineToBasket.type, total), { menu: [] }),
    )
    await jest.advanceTimersByTimeAsync(0)
    // This sender is a different one, built with the full menu, and yet it releases the two that
    // wait. The waiting is therefore shared between senders.
    await eventsOf(basketEvent([]))

    // Totals 1 and 2 show that each event kept its own basket, and the classic base shows that the
    // recipe came from the later menu.
    expect((await Promise.all(waiting)).flat()).toMatchObject(
      [1, 2].map((totalPrice) => ({ basketEvent: { totalPrice, products: [{ base: 'classic' }] } })),
    )
  })
})
