/*
 * Looks up the stores for the customer's stored addresses and shares the deliverable ones with
 * everything beneath it through context. The look-up runs on mount and whenever the addresses, the
 * country or the offline state change, and again on return to the app after a failure.
 */
import { useEffect, useEffectEvent, type PropsWithChildren } from 'react'
import { useAppStateChange } from '#/platform/app-state/useAppStateChange'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { hasInternetConnectedSelector } from '#/state/selectors/sessionSelectors'
import { BatchAddressContext, NO_ADDRESSES } from './BatchAddressContext'
import { useBatchAddressSearch } from './useBatchAddressSearch'

export function BatchAddressProvider({ children }: PropsWithChildren) {
  const addresses = useAppSelector((state) => state.customerReducer.addresses)
  const { COUNTRY } = useCountryConfig()
  const isOffline = useAppSelector(hasInternetConnectedSelector) === false
  const { fetchBatchedAddresses, customerAddressesFromQuery, error } = useBatchAddressSearch(addresses)

  const validate = useEffectEvent(fetchBatchedAddresses)
  // These dependencies are triggers only: the effect event reads the latest addresses and country
  // when it runs.
  useEffect(() => void validate(), [addresses, COUNTRY, isOffline])
  // After a failed look-up the customer may be offered no addresses, and the app can stay open for days.
  useAppStateChange((status) => {
    if (status === 'active' && error) void fetchBatchedAddresses()
  })

  return (
    <BatchAddressContext value={customerAddressesFromQuery ?? NO_ADDRESSES}>{children}</BatchAddressContext>
  )
}
