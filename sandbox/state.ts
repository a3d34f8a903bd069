import type { AuthorizationCode } from '@node-oauth/oauth2-server'
import cloneDeep from 'lodash/cloneDeep'
import type { KivEventInput, OrderStatus, ValidateBasketInput } from '#/graphql/generated/types'
import type { PricedResult } from '#/ordering/basket/basketRecords'
import { type Customer, CUSTOMERS } from './data/customers'
import { type Offer, OFFERS } from './data/offers'
import { type Product, PRODUCTS } from './data/products'
import { type Store, STORES } from './data/stores'
import { type Street, STREETS } from './data/streets'
import { type Voucher, VOUCHERS } from './data/vouchers'

export type Flags = Record<string, boolean | string | number>

export type ReceivedRequest = {
  url: string
  method: string
  headers: Record<string, string>
  body: string
  /** The name of a GraphQL request's operation. */
  operation?: string
  /** The root fields of a GraphQL request. */
  fields?: string[]
  variables?: Record<string, unknown>
}

type TelemetryEvent = { service: string; name: string; properties: Record<string, unknown> }

export type PricedBasket = PricedResult & {
  input: ValidateBasketInput
  customerId?: string
}

export type PlacedOrder = PricedBasket & {
  placedAt: number
  paymentMethod: string
  /** Pins the status, which otherwise advances with the clock. */
  status?: OrderStatus
}

export type SandboxState = {
  flags: Flags
  /** The app's version in the phone stores. */
  storeVersion: string
  /** The present, in milliseconds since the epoch. */
  clock: () => number
  data: {
    stores: Store[]
    streets: Street[]
    products: Product[]
    vouchers: Voucher[]
    offers: Offer[]
    customers: Customer[]
  }
  /** Whom the identity provider's cookie would name: the last customer to use its pages. */
  identityCustomerId?: string
  authorizationCodes: Map<string, AuthorizationCode>
  revokedTokens: Set<string>
  baskets: Map<string, PricedBasket>
  orders: Map<string, PlacedOrder>
  /** What was entered at the checkout, and by which customer, by basket id, as is the next. */
  contacts: Map<string, { name: string; email: string; phoneNumber: string; customerId?: string }>
  payments: Map<string, { method: string; isApproved: boolean }>
  requests: (ReceivedRequest & { receivedAt: number })[]
  telemetry: TelemetryEvent[]
  marketingEvents: Record<string, string>[]
  orderEvents: KivEventInput[]
}

export function createState(): SandboxState {
  return {
    flags: {},
    storeVersion: '1.0.0',
    clock: () => Date.now(),
    data: cloneDeep({
      stores: STORES,
      streets: STREETS,
      products: PRODUCTS,
      vouchers: VOUCHERS,
      offers: OFFERS,
      customers: CUSTOMERS,
    }),
    authorizationCodes: new Map(),
    revokedTokens: new Set(),
    baskets: new Map(),
    orders: new Map(),
    contacts: new Map(),
    payments: new Map(),
    requests: [],
    telemetry: [],
    marketingEvents: [],
    orderEvents: [],
  }
}
