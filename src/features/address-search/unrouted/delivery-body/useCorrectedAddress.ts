/*
 * Works the customer's corrections into an address that failed validation. Corrections are split
 * by rule: those Google can look up go through geocodeWith, which accepts its answer only if it
 * contradicts neither the address nor the typed parts, and the "additional" ones are written in
 * afterwards as typed. With a missing streetNo and unitNo, for instance, the streetNo is searched
 * and the unitNo added to what comes back.
 */
import partition from 'lodash/partition'
import type { AdditionalFieldsRecord } from '#/features/delivery-address/additional-fields/additionalFieldsRecord'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { DeliveryAddressComponent } from '#/packages/address-feature/core/storedCustomerAddress'
import { mapGoogleGeoToDeliveryAddressRequestWithEmptyPrediction } from '../../google/deliveryAddressRequests'
import { replaceElementInAddressComponent } from '../../google/deliveryComponents'
import { fetchGoogleReverseAddressSearch } from '../../google/googleRequests'
import { useGoogleCaller } from '../../google/useGoogleCaller'
import { invalidFieldsWith, type AddressValidationResult } from './addressRequirements'
import {
  convertAdditionalFieldsToArray,
  mapAdditionalFieldsToDisplayAddress,
  validateAddressComponents,
} from './corrections'

export function useCorrectedAddress({ countryCode }: { countryCode: string }) {
  const caller = useGoogleCaller()

  /** The address as Google knows it with the typed parts, if that is still the same place. */
  async function geocodeWith(typed: DeliveryAddressComponent[], address: DeliveryAddressRequest) {
    const text = mapAdditionalFieldsToDisplayAddress(typed, address, countryCode)
    if (!text) return undefined

    const { results } = await fetchGoogleReverseAddressSearch({ ...caller, address: text })
    const candidate = mapGoogleGeoToDeliveryAddressRequestWithEmptyPrediction(results, countryCode)
    // Both references are needed: the address guards the known parts, the typed list the new ones.
    // Without a candidate there is nothing to compare, and the undefined candidate itself is
    // returned.
    const mismatches = [address.addressComponents ?? [], typed].flatMap((reference) =>
      validateAddressComponents(reference, candidate?.addressComponents ?? [], countryCode),
    )
    return mismatches.length === 0 ? candidate : undefined
  }

  /** Nothing when the corrections do not fit the address. Rejects when Google cannot be asked. */
  async function getCorrectedAddress(
    corrections: AdditionalFieldsRecord,
    address: DeliveryAddressRequest,
    validation: AddressValidationResult,
  ): Promise<DeliveryAddressRequest | undefined> {
    // A valid address comes back as it is, and the corrections are not read.
    if (validation.isValid) return address

    const [additional, searched] = partition(convertAdditionalFieldsToArray(corrections), ({ type }) =>
      invalidFieldsWith('additional', validation).some(({ attribute }) => attribute === type),
    )
    // With nothing to search, Google is not asked and the address itself is the base.
    const corrected = searched.length > 0 ? await geocodeWith(searched, address) : address
    if (!corrected) return undefined

    // The replace helper's result is not used, so it must change the array it gets. The copy keeps
    // that away from the caller's address.
    const addressComponents = [...(corrected.addressComponents ?? [])]
    for (const { type, value } of additional) replaceElementInAddressComponent(addressComponents, type, value)
    return { ...corrected, addressComponents }
  }

  return { getCorrectedAddress }
}
