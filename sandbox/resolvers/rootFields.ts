import { addressQueries } from './addresses'
import { basketMutations, basketQueries } from './baskets'
import { refuse } from './Context'
import { customerMutations, customerQueries } from './customers'
import { menuQueries } from './menu'
import { offerQueries } from './offers'
import { orderingTimeQueries } from './orderingTimes'
import { orderMutations, orderQueries } from './orders'
import { storeQueries } from './stores'
import { voucherMutations, voucherQueries } from './vouchers'

// A resolver takes the field's arguments and the context. What it leaves out is answered as null.

export const QUERIES = {
  ...addressQueries,
  ...basketQueries,
  ...customerQueries,
  ...menuQueries,
  ...offerQueries,
  ...orderingTimeQueries,
  ...orderQueries,
  ...storeQueries,
  ...voucherQueries,
  error() {
    throw refuse('INTERNAL_SERVER_ERROR', 'This field always fails.')
  },
}

export const MUTATIONS = { ...basketMutations, ...customerMutations, ...orderMutations, ...voucherMutations }
