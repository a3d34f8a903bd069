import type { Address } from '#/packages/address-feature/core/address'

/** An address of the address package with these attribute values, as a provider gave it. */
export function addressWith(countryCode: string, values: Record<string, string>): Address {
  return {
    countryCode,
    displayAddress: { title: '' },
    attributes: Object.entries(values).map(([name, value]) => ({ name, value })),
    addressProviderDetails: { provider: 'google', providerAddressId: 'id', searchByType: 'completeAddress' },
  }
}
