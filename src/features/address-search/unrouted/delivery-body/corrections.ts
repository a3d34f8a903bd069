import type { AdditionalFieldsRecord } from '#/features/delivery-address/additional-fields/additionalFieldsRecord'
import {
  getAddressComponentFromAddressComponents,
  mapValidationFieldsToAddressComponents,
} from '#/ordering/addresses/addressComponents'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import { mapAddressComponentsToDisplayAddress } from '#/ordering/addresses/displayAddress'
import type { DeliveryAddressComponent } from '#/packages/address-feature/core/storedCustomerAddress'

type Components = readonly DeliveryAddressComponent[]

const digitsOf = (text: string) => text.replace(/\D/g, '')

const compareDigitsOnly = (first: string, second: string) => digitsOf(first) === digitsOf(second)

/** The types in which the candidate contradicts the reference. What the reference lacks is no contradiction. */
export function validateAddressComponents(reference: Components, candidate: Components, market: string) {
  return candidate.flatMap(({ type, value }) => {
    const known = getAddressComponentFromAddressComponents(reference, type)
    if (!known) return []
    // The letters of a Dutch postcode change along a street, so they settle only with the house number.
    const digitsOnly = type === 'postCode' && market === 'NL'
    const agrees = digitsOnly ? compareDigitsOnly(known.value, value) : known.value === value
    return agrees ? [] : type
  })
}

export const convertAdditionalFieldsToArray = (corrections: AdditionalFieldsRecord) =>
  mapValidationFieldsToAddressComponents(corrections) ?? []

/** A typed value only fills what the address lacks. */
export function mapAdditionalFieldsToDisplayAddress(
  typed: Components,
  { addressComponents = [] }: DeliveryAddressRequest,
  market: string,
): string | undefined {
  return mapAddressComponentsToDisplayAddress([...typed, ...addressComponents], market)
}
