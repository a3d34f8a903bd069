/*
 * Searches for the given address once on mounting and lists what is found as address lines. The
 * container around the list is told about loading and errors, and a pressed line goes to onPress.
 */
import { useEffect, useEffectEvent } from 'react'
import { AddressList } from '#/components/address-list/AddressList'
import { mapSearchAddressToAddressLine } from '#/ordering/addresses/addressLines'
import { useCountryConfig } from '#/services/market/ConfigContext'
import type { ManualDeliveryAddress } from '../form/addressForm'
import type { ResultLine } from '../routeParams'
import { useCustomerAddressSearch } from '../useCustomerAddressSearch'
import { SearchResultsContainer } from './SearchResultsContainer'

type Props = { address?: ManualDeliveryAddress; onPress: (line: ResultLine) => void }

export function AddressSearchResultsListContainer({ address, onPress }: Props) {
  const { COUNTRY } = useCountryConfig()
  const { getAddress, data, loading, called, errors } = useCustomerAddressSearch()
  const lines = mapSearchAddressToAddressLine(data?.deliverySearch, address, COUNTRY)

  const search = useEffectEvent(() => {
    if (address) getAddress({ ...address, postCode: address.postCode ?? '' })
  })
  // The empty list of dependencies limits the search to the mount, so a later change of the
  // address starts no new one.
  useEffect(() => search(), [])

  // The first render comes before the effect, when nothing has been called. Counting it as loading
  // keeps an empty result from showing for a moment.
  const isAboutToSearch = address !== undefined && !called
  return (
    <SearchResultsContainer
      data={lines}
      loading={loading || isAboutToSearch}
      hasError={errors !== undefined}
      rawAddress={address}
    >
      <AddressList testID="address-search-results" addresses={lines} onPress={onPress} />
    </SearchResultsContainer>
  )
}
