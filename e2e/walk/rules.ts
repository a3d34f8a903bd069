import type { Sandbox } from '../../sandbox/createSandbox'
import type { BasketEntry } from '../../src/ordering/basket/basketRecords'
import { flattenBasketLines, isBasketCoupon } from '../../src/ordering/basket/flattenBasket'
import type { RootState } from '../../src/state/rootReducer'
import { expect } from '../support/fixture'
import type { Sight } from './look'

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
  if (!was.method || isPaid || mayStartFromLastOrder) return

  const { pendingCoupons, pendingLoyaltyCoupons } = before.stored.basketReducer
  const awaitsVoucher = pendingCoupons.length > 0 || pendingLoyaltyCoupons > 0
  const losesReward = !after.isSignedIn && was.vouchers.includes('reward')
  const vouchers = awaitsVoucher || losesReward ? expect.anything() : was.vouchers

  expect(orderOf(after.stored), 'only the customer changes the order').toEqual({ ...was, vouchers })
  expect(newStarts, 'only the customer starts an order').toBe(0)
}

function expectCheckoutPricedAsShown({ checkout, stored }: Sight, sandbox: Sandbox) {
  if (!checkout || sandbox.state.orders.has(checkout.basketId)) return
  const shown = orderOf(stored)

  expect(pricedOrder(sandbox, checkout.basketId), 'checkout has the order that was shown').toEqual(shown)
  expect(stored.storeReducer.currentStore?.storeNo, 'the store that was named').toBe(shown.storeNo)
}

function expectPaymentsKept({ checkout, stored }: Sight, sandbox: Sandbox) {
  const paid = [...sandbox.state.orders.keys()]
  const isAwaitingTracker = checkout?.step === 'loading' && paid.includes(checkout.basketId)
  if (isAwaitingTracker) return

  expect(stored.trackerReducer.ordersCount, 'every payment ends in an order that the app knows').toBe(
    paid.length,
  )
  expect(paid, 'a paid basket does not come back').not.toContain(stored.basketReducer.basket.id)
}

function expectNothingOfTheAccount({ isSignedIn, checkout, stored }: Sight, sandbox: Sandbox) {
  if (isSignedIn) return
  const { addresses, deliveryAddresses } = stored.customerReducer

  expect(JSON.stringify([addresses, deliveryAddresses]), 'a guest’s addresses').not.toContain(ACCOUNT_STREET)
  expect(
    stored.storeReducer.savedStores.filter(({ saved }) => saved),
    'the account’s stores',
  ).toEqual([])
  if (checkout && !sandbox.state.orders.has(checkout.basketId)) {
    expect(pricedOrder(sandbox, checkout.basketId)?.vouchers, 'a guest’s vouchers').not.toContain('reward')
  }
}

/** What must hold after every step, whatever it was. */
export function expectRulesHold(sight: Sight, sandbox: Sandbox) {
  expectCheckoutPricedAsShown(sight, sandbox)
  expectPaymentsKept(sight, sandbox)
  expectNothingOfTheAccount(sight, sandbox)
}
