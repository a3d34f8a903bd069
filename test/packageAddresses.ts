import type { Address } from '#/packages/address-feature/core/address'
import { getDisplayAddressByAttributes } from '#/packages/address-feature/core/displayAddress'

/** An address in the address package's form. An attribute without a value is left out. */
export function packageAddress(
  countryCode: string,
  values: Record<string, string | undefined>,
  details?: Partial<Address>,
): Address {
  const attributes = Object.entries(values).flatMap(([name, value]) => (value ? [{ name, value }] : []))
  return {
    countryCode,
    attributes,
    displayAddress: getDisplayAddressByAttributes(attributes, countryCode, 'en'),
    ...details,
  }
}

/** 12 Wattle Street, to which the sandbox's store 1001 delivers. */
export const wattleStreet = (details?: Partial<Address>, values?: Record<string, string | undefined>) =>
  packageAddress(
    'AU',
    {
      streetNumber: '12',
      streetName: 'Wattle Street',
      suburb: 'Harbourside',
      state: 'NSW',
      postcode: '2000',
      ...values,
    },
    { geoLocation: { latitude: -33.871, longitude: 151.205 }, ...details },
  )

/** 3 Banksia Avenue, to which store 1002 delivers. */
export const banksiaAvenue = (details?: Partial<Address>) =>
  wattleStreet(
    { geoLocation: { latitude: -33.891, longitude: 151.221 }, ...details },
    { streetNumber: '3', streetName: 'Banksia Avenue', suburb: 'Fernleigh', postcode: '2010' },
  )
