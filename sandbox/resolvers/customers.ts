/*
 * Answers the customer and loyalty queries and updates a customer's details. The customer query
 * and the update both end in describeCustomer, which adds stores, addresses and point balances to
 * the stored record. The update writes into the customer object itself, so its answer is built
 * from the changed record.
 */
import isNil from 'lodash/isNil'
import omitBy from 'lodash/omitBy'
import type { CustomerCreateQueryVariables } from '#/graphql/generated/types'
import { type Customer, POINTS_PER_ORDER, POINTS_PER_PIZZA } from '../data/customers'
import { toAmount } from '../pricing/money'
import { type Context, marketStores, requireCustomer } from './Context'
import { describeStore } from './stores'

const EARNING_MINIMUM = 1500

/**
 * Pages count from 1: page 2 with a size of 10 skips ten orders and takes the next ten. A page
 * past the end is empty, while totalItems still counts the customer's orders.
 */
function pointsHistory(customer: Customer, { state }: Context, { page = 1, pageSize = 10 }) {
  const orders = [...state.orders.values()].filter(({ customerId }) => customerId === customer.id)
  return {
    totalItems: orders.length,
    transactions: orders.slice((page - 1) * pageSize, page * pageSize).map(({ placedAt, basket }) => ({
      pointsStatus: 'Earned',
      statusDate: new Date(placedAt).toISOString(),
      orderTotal: basket.total,
      points: POINTS_PER_ORDER,
    })),
  }
}

function describeCustomer(customer: Customer, context: Context) {
  const { points = 0 } = customer
  // Missing points mean not enrolled, while 0 points is an enrolled customer with an empty
  // balance. If a pizza costs 60 points, 80 points give 1 free pizza and 40 to go; 120 give 2 and
  // a full 60 to go, not 0.
  const isEnrolled = customer.points !== undefined
  // The default store is the first match in the market's own order, whatever the order of
  // storeNos. Null address fields are dropped before the spread, or they would overwrite the
  // defaults above it.
  return {
    ...customer,
    emailVerified: true,
    countryCode: context.market.code,
    identityProvider: 'Email',
    stores: marketStores(context)
      .filter(({ storeNo }) => customer.storeNos.includes(storeNo))
      .map((store, index) => ({ store: describeStore(store), isDefault: index === 0 })),
    addresses: customer.addresses.map((saved) => ({
      address: {},
      displayAddress: '',
      dogDanger: false,
      isDefault: false,
      ...omitBy(saved, isNil),
    })),
    loyalty: {
      subscription: { isEnrolled },
      balance: {
        numOfFreePizzas: Math.floor(points / POINTS_PER_PIZZA),
        pointsToNextFreePizza: POINTS_PER_PIZZA - (points % POINTS_PER_PIZZA),
      },
      pointsHistory: (paging: { page?: number; pageSize?: number }) =>
        pointsHistory(customer, context, paging),
    },
    loyaltyV2: { isEnrolled, balance: { pointBalance: points } },
  }
}

export const customerQueries = {
  customer({ id }: { id?: string | null }, context: Context) {
    // A null or empty id falls back to the context's customer; an unknown id gives undefined.
    const customer = id ? context.state.data.customers.find((entry) => entry.id === id) : context.customer
    return customer && describeCustomer(customer, context)
  },

  loyaltyRules: (_args: unknown, { market }: Context) => ({
    earn: [
      {
        identifier: 'base',
        canTrigger: true,
        requirements: { minimumOrderValue: toAmount(EARNING_MINIMUM, market) },
        activity: { identifier: 'base', points: POINTS_PER_ORDER },
      },
      {
        identifier: 'bonus',
        canTrigger: false,
        requirements: {
          minimumOrderValue: toAmount(EARNING_MINIMUM, market),
          productCodes: ['PIZZA.BBQCHICKEN'],
        },
        activity: { identifier: 'bonus.1.orderbbq', points: 2 * POINTS_PER_ORDER },
      },
    ],
    burn: [
      {
        identifier: 'redeem',
        requirements: { coupons: [{ identifier: 'REWARD' }] },
        activity: { identifier: 'redeem', points: POINTS_PER_PIZZA },
      },
    ],
  }),
}

export const customerMutations = {
  customer({ input }: CustomerCreateQueryVariables, context: Context) {
    // A null input leaves the stored field as it was, and blanking the id keeps the input from
    // changing it.
    const changes = omitBy({ ...input, id: undefined }, isNil)
    return describeCustomer(Object.assign(requireCustomer(context), changes), context)
  },

  logout: (_args: unknown, { customer }: Context) => ({ tokenSubject: customer?.id }),
}
