import { useEffect, useEffectEvent, type PropsWithChildren } from 'react'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAppSelector } from '#/state/hooks'
import { BatchAddressContext, NO_ADDRESSES } from './BatchAddressContext'
import { useBatchAddressSearch } from './useBatchAddressSearch'

export function BatchAddressProvider({ children }: PropsWithChildren) {
  const addresses = useAppSelector((state) => state.customerReducer.addresses)
  const { COUNTRY } = useCountryConfig()
  const { fetchBatchedAddresses, customerAddressesFromQuery } = useBatchAddressSearch(addresses)

  const validate = useEffectEvent(fetchBatchedAddresses)
  useEffect(() => void validate(), [addresses, COUNTRY])

  return (
    <BatchAddressContext value={customerAddressesFromQuery ?? NO_ADDRESSES}>{children}</BatchAddressContext>
  )
}
