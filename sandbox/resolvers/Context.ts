/*
 * Holds what resolvers share: the context, a way to build errors with a code, and lookups that
 * throw such an error when the store or customer is absent.
 */
import { GraphQLError } from 'graphql'
import type { Customer } from '../data/customers'
import type { Market } from '../data/markets'
import type { Store } from '../data/stores'
import type { SandboxState } from '../state'

/** What every resolver is given beside its arguments. */
export type Context = {
  state: SandboxState
  market: Market
  /** The customer whom the request's token names. */
  customer?: Customer
}

/**
 * Only builds the error, so the caller has to throw it.
 */
export const refuse = (code: string, message: string) => new GraphQLError(message, { extensions: { code } })

export const marketStores = ({ state, market }: Context) =>
  state.data.stores.filter(({ address }) => address.market === market.code)

/**
 * A store of another market is refused as if it did not exist.
 */
export function requireStore(context: Context, storeNo: number): Store {
  const store = marketStores(context).find((entry) => entry.storeNo === storeNo)
  if (!store) throw refuse('STORE_NOT_FOUND', `There is no store ${storeNo} in ${context.market.code}.`)
  return store
}

export function requireCustomer({ customer }: Context): Customer {
  if (!customer) throw refuse('UNAUTHENTICATED', 'Sign in first.')
  return customer
}
