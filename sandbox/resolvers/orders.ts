/*
 * Answers queries about placed orders and records events sent for them. An order is read from the
 * shared state by id, and its status, elapsed time and estimate are worked out anew from the clock
 * on each query. Basket lines are reshaped into product and voucher lines on the way out.
 */
import type {
  BasketCouponFields,
  BasketLineFields,
  OrderQueryVariables,
  SendKivEventMutationVariables,
} from '#/graphql/generated/types'
import { LEAD_MINUTES, storeTime, toIso } from '../chain/openingHours'
import { orderStatus } from '../chain/orders'
import { type Context, requireStore } from './Context'
import { estimate } from './orderingTimes'
import { describeStore } from './stores'

const MINUTE = 60_000

/**
 * The type fields follow the spread so that they replace the basket line's own type.
 */
const productLine = (line: BasketLineFields) => ({
  ...line,
  __typename: 'OrderDetailsBasketProductLine',
  type: 'Product',
})

/**
 * The lines of a voucher's items are flattened into one list, and each keeps the numbers that lead
 * back to its place. Two lines in item 1 and one in item 2 become three lines with voucherItemNo
 * 1, 1 and 2.
 */
const voucherLine = ({ couponNo: voucherNo, media, items, ...coupon }: BasketCouponFields) => ({
  ...coupon,
  __typename: 'OrderDetailsBasketVoucherLine',
  type: 'Voucher',
  voucherNo,
  voucherMedia: media,
  items: items.flatMap(({ itemNo, lines }) =>
    lines.map((line) => ({ ...productLine(line), voucherNo, voucherItemNo: itemNo })),
  ),
})

export const orderQueries = {
  order({ id }: OrderQueryVariables, context: Context) {
    const { state } = context
    const order = state.orders.get(id)
    if (!order) return null

    const { basket, placedAt, paymentMethod, customerId } = order
    const { header } = order.input
    const store = requireStore(context, header.storeNo)
    const leadMinutes = LEAD_MINUTES[header.serviceMethod]
    // A timed order starts its lead time before the wanted time: 18:30 with 30 minutes of lead
    // starts at 18:00, so the estimate comes out at 18:30 again. Other orders start when they were
    // placed.
    const start = header.time ? Date.parse(header.time) - leadMinutes * MINUTE : placedAt

    // Elapsed time is in whole minutes and held at 0 until a timed order starts. Contact details
    // stored for the order come before those of the customer's account.
    return {
      id,
      status: {
        status: orderStatus(order, state.clock()),
        estimatedDuration: leadMinutes,
        elapsedTime: Math.max(0, Math.floor((state.clock() - start) / MINUTE)),
      },
      eta: estimate(store, header.serviceMethod, start),
      details: {
        header: {
          ...header,
          orderTime: header.time ?? toIso(storeTime(store, placedAt)),
          customer:
            state.contacts.get(id) ?? state.data.customers.find((customer) => customer.id === customerId),
        },
        basket: {
          ...basket,
          lines: basket.lines.map((line) =>
            line.type === 'BasketLine' ? productLine(line) : voucherLine(line),
          ),
        },
        payments: [
          {
            media: { displayName: paymentMethod },
            amount: basket.total,
            orderPaymentId: `${id}-1`,
            paymentMethod,
          },
        ],
        donations: [],
      },
      store: describeStore(store),
    }
  },
}

export const orderMutations = {
  /** The sandbox sends no pushes, so it only says whether it knows the order. */
  registerLiveActivityToken: ({ orderId }: { orderId: string }, { state }: Context) =>
    state.orders.has(orderId),

  // The event is added to the shared list without a check that its order exists, and the answer is
  // true either way.
  sendKivEvent({ input }: SendKivEventMutationVariables, { state }: Context) {
    state.orderEvents.push(input)
    return true
  },
}
