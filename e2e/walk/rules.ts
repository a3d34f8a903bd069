import { orderingTimeSlots } from '../../sandbox/chain/openingHours'
import type { Sandbox } from '../../sandbox/createSandbox'
import { findSale } from '../../sandbox/site/checkout/findSale'
import type { BasketEntry } from '../../src/ordering/basket/basketRecords'
import { flattenBasketLines, isBasketCoupon } from '../../src/ordering/basket/flattenBasket'
import { TIMEOUT_24HOUR } from '../../src/state/isOneDayAgo'
import type { RootState } from '../../src/state/rootReducer'
import { expect } from '../support/fixture'
import type { Sight } from './look'
import type { Wishes } from './Wishes'

/** No step of a walk types this street, so it can only have come from Mia's account. */
const ACCOUNT_STREET = 'Wattle Street'

/** One entry a piece, since a pricing may merge, split or reorder lines. */
const piecesOf = (entries: BasketEntry[]) =>
  flattenBasketLines(entries)
    .flatMap(({ productCode, quantity }) => Array<string>(quantity).fill(productCode))
    .sort()

const vouchersOf = (entries: BasketEntry[]) =>
  entries
    .filter(isBasketCoupon)
    .map(({ code, isLoyaltyRedemption }) => (isLoyaltyRedemption ? 'reward' : code))

function orderOf({
  currentOrderDetailsReducer: { orderId, basketHeaderData: header },
  basketReducer,
}: RootState) {
  const { basket, selectedDeliveryAddress } = basketReducer
  return {
    id: orderId,
    method: header?.serviceMethod,
    storeNo: header?.storeNo,
    street: selectedDeliveryAddress?.customerAddress?.streetName,
    time: header?.scheduleType === 'SELECT' ? header.time : undefined,
    pieces: piecesOf(basket.lines),
    vouchers: vouchersOf(basket.lines).sort(),
  }
}

function pricedOrder(sandbox: Sandbox, id: string): ReturnType<typeof orderOf> | undefined {
  const priced = sandbox.state.baskets.get(id)
  if (!priced) return undefined
  const { serviceMethod, storeNo, deliveryAddress, time } = priced.input.header
  return {
    id,
    method: serviceMethod,
    storeNo,
    street: deliveryAddress?.address?.street ?? undefined,
    time: time ?? undefined,
    pieces: piecesOf(priced.basket.lines),
    vouchers: vouchersOf(priced.basket.lines).sort(),
  }
}

export const countOrderStarts = (sandbox: Sandbox) => sandbox.events('customer_has_started_order').length

/** Only the customer changes the order: this compares the sights around something that merely happened to them. */
export function expectOrderKept(before: Sight, after: Sight, newStarts: number, sandbox: Sandbox) {
  const was = orderOf(before.stored)
  const isPaid = sandbox.state.orders.has(was.id)
  const mayStartFromLastOrder = sandbox.state.flags.StartUserJourneyOnMenu && was.pieces.length === 0
  const { __persisted_at: savedAt = Infinity } = before.stored.currentOrderDetailsReducer
  const hasExpired = Number(sandbox.state.clock()) - savedAt > TIMEOUT_24HOUR
  if (!was.method || isPaid || mayStartFromLastOrder || hasExpired) return

  const { pendingCoupons, pendingLoyaltyCoupons } = before.stored.basketReducer
  const awaitsVoucher = pendingCoupons.length > 0 || pendingLoyaltyCoupons > 0
  const losesReward = !after.customerId && was.vouchers.includes('reward')
  const vouchers = awaitsVoucher || losesReward ? expect.anything() : was.vouchers

  expect(orderOf(after.stored), 'only the customer changes the order').toEqual({ ...was, vouchers })
  expect(newStarts, 'only the customer starts an order').toBe(0)
}

/** What the rules ask of a walk. */
type Walk = {
  sandbox: Sandbox
  wishes: Wishes
  isWaiting: () => boolean
  totalsShown: ReadonlyMap<string, string>
}

/** What is found beside what is due, or nothing where the rule does not apply. */
type Rule = (sight: Sight, walk: Walk) => [found: unknown, due: unknown] | undefined

const storeOf = ({ storeNo }: { storeNo?: number }, { sandbox }: Walk) =>
  sandbox.state.data.stores.find((store) => store.storeNo === storeNo)

/** The order behind a pill has been started, so nothing about it is open. */
const ORDER_RULES: Record<string, Rule> = {
  'the order is whole': ({ stored }) => {
    const { method, storeNo, street } = orderOf(stored)
    return [
      { isStarted: stored.currentOrderDetailsReducer.isStarted, method, storeNo, street },
      {
        isStarted: true,
        method: expect.any(String),
        storeNo: expect.any(Number),
        street: method === 'Delivery' ? expect.any(String) : undefined,
      },
    ]
  },

  'its store and its menu are loaded': ({ stored }, { sandbox }) => {
    const { storeNo, method } = orderOf(stored)
    return [
      {
        store: stored.storeReducer.currentStore?.storeNo,
        menu: sandbox.requests('menuTransitional').at(-1)?.variables,
      },
      { store: storeNo, menu: expect.objectContaining({ storeNo, serviceMethod: method }) },
    ]
  },

  'the pill says what it is': ({ stored, orderPill }, walk) => {
    const order = orderOf(stored)
    const [label, place] =
      order.method === 'Pickup' ? ['Pick Up', storeOf(order, walk)?.name] : ['Delivery', order.street]
    return [orderPill, expect.stringMatching(new RegExp(`^${label}.*, .*${place}`, 'i'))]
  },

  'it is priced as it is': ({ stored }, { sandbox }) => {
    const { id, lines, total } = stored.basketReducer.basket
    return lines.length > 0 && total !== null ? [pricedOrder(sandbox, id), orderOf(stored)] : undefined
  },

  'its store takes orders at its time': ({ stored }, walk) => {
    const order = orderOf(stored)
    const store = storeOf(order, walk)
    if (!store || !order.method) return undefined
    const slots = orderingTimeSlots(store, order.method, walk.sandbox.state.clock())
    const slot = slots.dayOfTradeTimeSlots
      .flatMap(({ timeSlotAvailabilities }) => timeSlotAvailabilities)
      .find(({ slotTime }) => slotTime === order.time)
    return [order.time ? slot?.timeSlotStatus : slots.currentStoreStatus, 'Available']
  },
}

const RULES: Record<string, Rule> = {
  'a screen at rest shows something': ({ emptiness }, walk) =>
    walk.isWaiting() ? undefined : [emptiness, undefined],

  'checkout has the order that was shown': ({ checkout, stored }, { sandbox }) => {
    if (!checkout || sandbox.state.orders.has(checkout.basketId)) return undefined
    const shown = orderOf(stored)
    return [
      { priced: pricedOrder(sandbox, checkout.basketId), store: stored.storeReducer.currentStore?.storeNo },
      { priced: shown, store: shown.storeNo },
    ]
  },

  'a payment ends in an order that the app knows, and its basket does not come back': (
    { checkout, stored },
    { sandbox },
  ) => {
    const { orders } = sandbox.state
    if (checkout?.step === 'loading' && orders.has(checkout.basketId)) return undefined
    return [
      {
        ordersKnown: stored.trackerReducer.ordersCount,
        isBack: orders.has(stored.basketReducer.basket.id),
      },
      { ordersKnown: orders.size, isBack: false },
    ]
  },

  'an order is placed for the total that the payment page showed': (_, { sandbox, totalsShown }) => {
    const orders = [...sandbox.state.orders.values()]
    const sales = orders.map((order) => findSale(sandbox.state, order))
    return [
      sales.map((sale) => sale?.formatAmount(sale.total)),
      orders.map(({ input }) => totalsShown.get(input.id)),
    ]
  },

  'a guest has nothing of the account': ({ customerId, stored }) => {
    if (customerId) return undefined
    const { addresses, deliveryAddresses } = stored.customerReducer
    return [
      {
        addresses: JSON.stringify([addresses, deliveryAddresses]),
        stores: stored.storeReducer.savedStores.filter(({ saved }) => saved),
      },
      { addresses: expect.not.stringContaining(ACCOUNT_STREET), stores: [] },
    ]
  },

  'a guest does not pay with a reward': ({ customerId, checkout }, { sandbox }) => {
    if (customerId || !checkout || sandbox.state.orders.has(checkout.basketId)) return undefined
    return [pricedOrder(sandbox, checkout.basketId)?.vouchers, expect.not.arrayContaining(['reward'])]
  },

  'a pickup point belongs to its store': ({ requests }) => {
    const points = requests
      .filter(({ fields }) => fields?.includes('store'))
      .map(({ variables }) => variables)
    const isStray = ({ storeNo, locationId }: Record<string, unknown> = {}) =>
      Boolean(locationId) && !String(locationId).startsWith(`${String(storeNo)}-`)
    return [points.filter(isStray), []]
  },

  'a voucher asked for is queued, priced or refused': (sight, { wishes }) => [wishes.lostIn(sight), []],

  'nobody gets what somebody else asked for': (sight, { wishes }) => [wishes.uncalledForIn(sight), []],
}

/** What must hold after every step, whatever it was. */
export function expectRulesHold(sight: Sight, walk: Walk) {
  const rules = sight.orderPill && !walk.isWaiting() ? { ...RULES, ...ORDER_RULES } : RULES
  for (const [name, rule] of Object.entries(rules)) {
    const [found, due] = rule(sight, walk) ?? []
    expect(found, name).toEqual(due)
  }
}
