/*
 * Writes a stored address in the two forms that a basket validation can take. The new model goes
 * through the address package's `Address` and fills each gap with a placeholder, while the old one
 * reads the stored record directly and leaves gaps undefined. They therefore treat a missing
 * position in opposite ways: one sends zeros, the other drops them.
 */
import isEqual from 'lodash/isEqual'
import type { BasketDeliveryAddressInput, GlobalAddressInput } from '#/graphql/generated/types'
import { mapStoredCustomerAddressToAddress } from '#/packages/address-feature/core/addressConverters'
import type { StoredCustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'
import { toBackendAddress } from './customerAddresses'

/** The delivery address of a validation, in the new address model. */
export function mapStoredCustomerAddressToGlobalAddress(
  stored: StoredCustomerAddress | null | undefined,
  market: string | undefined,
  language: string | undefined,
): GlobalAddressInput | undefined {
  // An empty market or language counts as missing too, and then no address is sent.
  if (!stored || !market || !language) return undefined
  const address = mapStoredCustomerAddressToAddress(stored, market, language)
  const { provider, providerAddressId } = address.addressProviderDetails
  // `lastUsed` goes out as text without decimals, so 1700000000000 becomes "1700000000000". An
  // empty provider name also falls back to "storeSearch", since `||` is used there and not `??`.
  return {
    id: address.id ?? '',
    deliveryInstructions: stored.deliveryInstructions ?? '',
    geoLocation: address.geoLocation ?? { latitude: 0, longitude: 0 },
    countryCode: market,
    locale: address.locale ?? language,
    attributes: address.attributes,
    lastUsed: address.lastUsed?.toFixed() ?? '',
    provider: { externalIdentifier: providerAddressId ?? '', name: provider || 'storeSearch' },
  }
}

/** The delivery address of a validation, in the old address model. */
export function mapStoredCustomerAddressToDeliveryAddress(
  stored: StoredCustomerAddress | null | undefined,
): BasketDeliveryAddressInput | undefined {
  if (!stored) return undefined
  const { customerAddress, provider } = stored
  // Older versions stored these zeros for an address without a position.
  const geo = isEqual(stored.geo, { latitude: 0, longitude: 0 }) ? undefined : stored.geo
  // Only a position with both values at zero was dropped above, so a place on the equator at
  // longitude 151 keeps its latitude of 0. `toBackendAddress` puts a Malaysian block into the
  // unit. A provider without a name is left out whole, even if it has an identifier.
  return {
    displayAddress: stored.displayAddress,
    latitude: geo?.latitude,
    longitude: geo?.longitude,
    deliveryInstructions: stored.deliveryInstructions,
    address: customerAddress && toBackendAddress(customerAddress),
    locale: stored.locale,
    provider: provider?.name
      ? { name: provider.name, externalIdentifier: provider.externalIdentifier }
      : undefined,
  }
}
