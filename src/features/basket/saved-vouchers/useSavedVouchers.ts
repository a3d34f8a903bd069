import { NetworkStatus } from '@apollo/client'
import { useApolloClient, useQuery } from '@apollo/client/react'
import noop from 'lodash/noop'
import { savedVouchersQuery, setVouchersSeen } from '#/graphql/generated/documents'
import { useCustomerDetails } from '#/services/customer/useCustomerDetails'
import { splitSavedVouchers } from './savedVoucher'

/** The vouchers on the customer's account, asked for afresh on every mount. */
export function useSavedVouchers() {
  const client = useApolloClient()
  const { isLoggedIn } = useCustomerDetails()
  const { data, error, loading, networkStatus } = useQuery(savedVouchersQuery, {
    fetchPolicy: 'no-cache',
    // It would share a request that the previous customer has under way, and so show their vouchers.
    context: { queryDeduplication: false },
    skip: !isLoggedIn,
  })
  // After a sign-in the query still gives its last answer, the previous customer's, until the new one has come.
  const isAwaitingAnswer = loading && networkStatus !== NetworkStatus.refetch
  const { activeVouchers, expiredVouchers } = splitSavedVouchers(
    isLoggedIn && !error && !isAwaitingAnswer ? data?.savedVouchers : undefined,
  )

  async function markAsSeen() {
    const { data } = await client.mutate({ mutation: setVouchersSeen })
    if (!data?.couponBoxItemsSeen) return
    // Every user of this hook asks again, and so learns the new dates. `resetStore` would also end each request that
    // is under way, such as the look-up of a customer who is signing in.
    await client.cache.reset()
    await client.refetchObservableQueries()
  }

  /** After a failure the vouchers stay unseen, so the wallet's next visit tries again. */
  const setCouponBoxItemsAsSeen = () => void markAsSeen().catch(noop)

  return { activeVouchers, expiredVouchers, error, loading, setCouponBoxItemsAsSeen }
}
