import { useLazyQuery } from '@apollo/client/react'
import noop from 'lodash/noop'
import { addressSearchQuery } from '#/graphql/generated/documents'
import type { AddressSearchQueryVariables } from '#/graphql/generated/types'
import { getGraphQLErrors } from '#/services/backend/backendFailure'

export function useCustomerAddressSearch() {
  const [search, { data, loading, error, called }] = useLazyQuery(addressSearchQuery)

  return {
    // A failure arrives as `errors`, and a search that a newer one replaced is of no interest.
    getAddress: (variables: AddressSearchQueryVariables) => void search({ variables }).catch(noop),
    data,
    loading,
    called,
    /** Present after any failure; empty when the backend named no errors. */
    errors: error && getGraphQLErrors(error),
  }
}
