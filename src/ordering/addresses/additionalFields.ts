/*
 * Builds the stored form of an address found through the map services once the customer has filled
 * in the market's extra fields. The typed values first replace or join the found components. The
 * display text, the field record and the driver's note are then all drawn from that one merged
 * list, so they cannot disagree. Fields listed for the market in `NOTE_FIELDS` also go into the
 * note.
 */
import type { TFunction } from 'i18next'
import type {
  DeliveryAddressComponent,
  StoredCustomerAddress,
} from '#/packages/address-feature/core/storedCustomerAddress'
import {
  combineAddressComponents,
  mapValidationFieldsToAddressComponents,
  toFieldRecord,
  type ValidationFields,
} from './addressComponents'
import type { DeliveryAddressRequest } from './addressRecords'
import { mapAddressComponentsToDisplayAddress } from './displayAddress'

type NoteField = { fieldName: string; translationKey: string }

/** The fields that the backend has no place for, and that reach the driver as a note. */
const NOTE_FIELDS: Partial<Record<string, readonly NoteField[]>> = {
  FR: [{ fieldName: 'entryCode', translationKey: 'Entry Code' }],
  BE: [
    { fieldName: 'deliveryInstructionsFieldOne', translationKey: 'Unit Number' },
    { fieldName: 'deliveryInstructionsFieldTwo', translationKey: 'Floor Number' },
  ],
}

function fetchElementsInAddressComponentAsString(
  t: TFunction,
  components: readonly DeliveryAddressComponent[],
  fields: readonly NoteField[],
): string | undefined {
  // Notes follow the order of the components, not that of `NOTE_FIELDS`. An `entryCode` of 12
  // becomes "Entry Code: 12" where the translation equals its key.
  const notes = components.flatMap(({ type, value }) =>
    fields
      .filter(({ fieldName }) => fieldName === type)
      .map(({ translationKey }) => `${t(translationKey)}: ${value}`),
  )
  // The full stop and the space at the end let more text follow directly. Without notes the result
  // is undefined rather than an empty string.
  return notes.length > 0 ? `${notes.join(', ')}. ` : undefined
}

function fetchAdditionalInformation(
  t: TFunction,
  components: readonly DeliveryAddressComponent[],
  market: string,
): string | undefined {
  // A market without an entry has no note fields, so it gets no note.
  return fetchElementsInAddressComponentAsString(t, components, NOTE_FIELDS[market] ?? [])
}

/** `t` is of the "delivery-address" namespace. The caller adds `saved` and `hidden`. */
export function mapDeliveryAddressWithAdditionalFieldsToStoredCustomerAddress(
  t: TFunction,
  address: DeliveryAddressRequest,
  validationFields: ValidationFields | null | undefined,
  market: string,
): StoredCustomerAddress {
  const validated = mapValidationFieldsToAddressComponents(validationFields)
  // Without validation fields the components come back as they were, with nothing merged.
  // Otherwise a Malaysian block C, floor 3 and unit 12 become the single `unitNo` "C/3/12". The
  // merging works on a new list, so the request keeps its own components.
  const components = combineAddressComponents(address.addressComponents ?? [], validated, market)
  return {
    storeNo: address.storeNo,
    displayAddress: mapAddressComponentsToDisplayAddress(components, market) || address.displayAddress,
    customerAddress: toFieldRecord(components),
    lastUsed: Date.now(),
    bewareOfAnimal: false,
    geo: address.geo,
    addressComponents: components,
    additionalInformation: fetchAdditionalInformation(t, components, market),
    locale: address.locale,
  }
}
