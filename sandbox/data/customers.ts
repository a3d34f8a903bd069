/*
 * Describes the sample customers and the loyalty rates that placeOrder applies to them. placeOrder
 * finds a customer by id and changes the points in place, so a balance moves with each new order.
 */
import type { AccountAddressInput } from '#/graphql/generated/types'

export type SavedVoucher = {
  code: string
  /** Counted from the present, so that the sample never goes stale. Negative for an expired voucher. */
  expiresInDays: number
  firstSeenDate?: string
  remainingUses?: number
}

export type Customer = {
  id: string
  name?: string
  email?: string
  phoneNumber?: string
  termsAndConditionsAccepted: boolean
  storeNos: number[]
  addresses: AccountAddressInput[]
  /** Left out for a customer who has not joined the loyalty programme. */
  points?: number
  vouchers: SavedVoucher[]
}

/**
 * The price of one redeemed pizza, while an order earns the amount below. From 80 points, an order
 * with one redemption leaves 80 + 10 - 60 = 30.
 */
export const POINTS_PER_PIZZA = 60
export const POINTS_PER_ORDER = 10

/**
 * The three differ in what they have: a full profile with one expired voucher, a member whose 20
 * points do not pay for a pizza, and a customer without a name, points or accepted terms. For the
 * last, placeOrder skips the points.
 */
export const CUSTOMERS: Customer[] = [
  {
    id: 'customer-mia',
    name: 'Mia Rossi',
    email: 'mia@example.com',
    phoneNumber: '0491570006',
    termsAndConditionsAccepted: true,
    storeNos: [1001],
    addresses: [
      {
        name: 'Home',
        address: {
          streetNo: '12',
          street: 'Wattle Street',
          suburb: 'Harbourside',
          state: 'NSW',
          postCode: '2000',
        },
        displayAddress: '12 Wattle Street, Harbourside NSW 2000',
        deliveryInstructions: 'Ring the top bell',
        isDefault: true,
      },
    ],
    points: 80,
    vouchers: [
      { code: 'SAVE20', expiresInDays: 14 },
      { code: 'FREESIDE', expiresInDays: 3, remainingUses: 2 },
      { code: 'PICKUP', expiresInDays: -2, firstSeenDate: '2025-01-06T09:00:00Z' },
    ],
  },
  {
    id: 'customer-leo',
    name: 'Leo Tanaka',
    email: 'leo@example.com',
    phoneNumber: '0491570156',
    termsAndConditionsAccepted: true,
    storeNos: [],
    addresses: [],
    points: 20,
    vouchers: [],
  },
  {
    id: 'customer-sam',
    email: 'sam@example.com',
    termsAndConditionsAccepted: false,
    storeNos: [],
    addresses: [],
    vouchers: [],
  },
]
