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
    skip: !isLoggedIn,
  })
  // After a sign-in the query still gives its last answer, the previous customer's, until the new one has come.
  const isAwaitingAnswer = loading && networkStatus !== NetworkStatus.refetch
  const { activeVouchers, expiredVouchers } = splitSavedVouchers(
    isLoggedIn && !error && !isAwaitingAnswer ? data?.savedVouchers : undefined,
  )

  /** The reset makes every user of this hook ask again, and so learn the new dates. */
  function setCouponBoxItemsAsSeen() {
    client
      .mutate({ mutation: setVouchersSeen })
      .then((answer) => (answer.data?.couponBoxItemsSeen ? client.resetStore() : null))
      // The vouchers stay unseen, so the wallet's next visit tries again.
      .catch(noop)
  }

  return { activeVouchers, expiredVouchers, error, loading, setCouponBoxItemsAsSeen }
}
