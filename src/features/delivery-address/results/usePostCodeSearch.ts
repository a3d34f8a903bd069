/*
 * Queries the backend for one postcode and maps the answer to address lines. A null, missing or
 * empty postcode, like `skip`, sends no request, and the mapper then receives undefined.
 */
import { skipToken, useQuery } from '@apollo/client/react'
import { postCodeQuery } from '#/graphql/generated/documents'
import { mapChomeAddressesToAddressLine } from '#/ordering/addresses/addressLines'

/** The chomes of a Japanese postcode. */
export function usePostCodeSearch({ postCode, skip }: { postCode?: string | null; skip?: boolean }) {
  const { data, loading, error } = useQuery(
    postCodeQuery,
    postCode && !skip ? { variables: { postCode }, fetchPolicy: 'no-cache' } : skipToken,
  )
  return {
    formattedAddresses: mapChomeAddressesToAddressLine(data?.deliverySearch),
    loading,
    hasError: error !== undefined,
  }
}
