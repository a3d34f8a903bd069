import type { OrderStatus } from '#/graphql/generated/types'
import { POINTS_PER_ORDER, POINTS_PER_PIZZA } from '../data/customers'
import type { PlacedOrder, SandboxState } from '../state'

const PROGRESS = {
  Pickup: ['SentToStore', 'Making', 'Cooking', 'Ready'],
  Delivery: ['SentToStore', 'Making', 'Cooking', 'Ready', 'Leaving'],
} as const

/** The kitchen is quick, so that a whole order can be watched. */
const STEP_MILLISECONDS = 30_000

/** Turns the basket last priced under this id into an order of the same id, and settles its loyalty points. */
export function placeOrder(state: SandboxState, basketId: string, paymentMethod = 'Cash'): PlacedOrder {
  const priced = state.baskets.get(basketId)
  if (!priced) throw new Error(`No basket has been priced under the id ${basketId}`)
  const placed = state.orders.get(basketId)
  if (placed) return placed

  const customer = state.data.customers.find(({ id }) => id === priced.customerId)
  if (customer?.points !== undefined) {
    const rewards = priced.basket.lines.filter(
      (line) => line.type === 'BasketCoupon' && line.isLoyaltyRedemption,
    )
    customer.points += POINTS_PER_ORDER - rewards.length * POINTS_PER_PIZZA
  }

  const order = { ...priced, paymentMethod, placedAt: state.clock() }
  state.orders.set(basketId, order)
  return order
}

export function orderStatus({ status, placedAt, input: { header } }: PlacedOrder, now: number): OrderStatus {
  if (status) return status
  const start = header.time ? Date.parse(header.time) : placedAt
  if (header.time && now < start) return 'Timed'
  return (
    PROGRESS[header.serviceMethod][Math.floor(Math.max(0, now - start) / STEP_MILLISECONDS)] ?? 'Complete'
  )
}
