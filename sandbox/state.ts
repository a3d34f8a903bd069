import cloneDeep from 'lodash/cloneDeep'
import type {
  KivEventInput,
  OrderStatus,
  ValidateBasketInput,
  ValidateBasketMutation,
} from '#/graphql/generated/types'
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

type PricedBasket = ValidateBasketMutation['validateBasket'] & {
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
  baskets: Map<string, PricedBasket>
  orders: Map<string, PlacedOrder>
  requests: ReceivedRequest[]
  telemetry: TelemetryEvent[]
  marketingEvents: Record<string, string>[]
  orderEvents: KivEventInput[]
}

export function createState(): SandboxState {
  return {
    flags: {},
    clock: () => Date.now(),
    data: cloneDeep({
      stores: STORES,
      streets: STREETS,
      products: PRODUCTS,
      vouchers: VOUCHERS,
      offers: OFFERS,
      customers: CUSTOMERS,
    }),
    baskets: new Map(),
    orders: new Map(),
    requests: [],
    telemetry: [],
    marketingEvents: [],
    orderEvents: [],
  }
}
