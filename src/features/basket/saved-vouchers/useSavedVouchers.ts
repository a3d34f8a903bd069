import { useApolloClient, useQuery } from '@apollo/client/react'
import noop from 'lodash/noop'
import { savedVouchersQuery, setVouchersSeen } from '#/graphql/generated/documents'
import type { SavedVouchersQuery } from '#/graphql/generated/types'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { useAppSelector } from '#/state/hooks'
import { selectCustomerId } from '#/state/selectors/customerSelectors'
import { splitSavedVouchers } from './savedVoucher'

/** The vouchers on the customer's account, asked for afresh on every mount. */
export function useSavedVouchers() {
  const client = useApolloClient()
  const { isLoggedIn } = useCustomerDetails()
  const customerId = useAppSelector(selectCustomerId)
  const { data, error, loading } = useQuery<SavedVouchersQuery, { customerId?: string }>(savedVouchersQuery, {
    // The backend goes by the token. The client tells the customers' requests apart by this, so that nobody is given an
    // answer meant for somebody else, however late it comes.
    variables: { customerId },
    fetchPolicy: 'no-cache',
    // With deduplication, this would wait for a lost request that another screen has made.
    context: { queryDeduplication: false },
    // The vouchers stay on screen while they are asked for once more.
    notifyOnNetworkStatusChange: false,
    skip: !isLoggedIn,
  })
  const { activeVouchers, expiredVouchers } = splitSavedVouchers(data?.savedVouchers)

  async function markAsSeen() {
    const { data } = await client.mutate({ mutation: setVouchersSeen })
    if (!data?.couponBoxItemsSeen) return
    // Every user of this hook asks again, and so learns the new dates. `resetStore` would also end each request that
    // is under way, such as the look-up of a customer who is signing in. The reset comes last: it makes a query that
    // asks after it forget its last answer.
    await Promise.all([client.refetchObservableQueries(), client.cache.reset()])
  }

  /** After a failure the vouchers stay unseen, so the wallet's next visit tries again. */
  const setCouponBoxItemsAsSeen = () => void markAsSeen().catch(noop)

  return {
    activeVouchers,
    expiredVouchers,
    // Known vouchers outlast a failure to ask again.
    error: data ? undefined : error,
    loading,
    setCouponBoxItemsAsSeen,
  }
}
