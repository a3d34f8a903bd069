/*
 * Binds the requirement check to the configured country, so that callers pass only the address.
 */
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { checkRequirements } from './addressRequirements'

export function useValidateAddress() {
  const { COUNTRY } = useCountryConfig()
  return { validateAddress: (address: DeliveryAddressRequest) => checkRequirements(address, COUNTRY) }
}
