import type { AlternativeDistanceAddressInput, DeliveryAddressInput } from '#/graphql/generated/types'
import type { CustomerAddress } from './storedCustomerAddress'

// Null where the backend has no place for a field. The names also tell telemetry what to cover up.

/** The backend's names for the fields of an address. */
export const BACKEND_FIELD_NAMES: Record<keyof CustomerAddress, keyof DeliveryAddressInput | null> = {
  buildingName: 'buildingName',
  // The block is sent as part of the unit.
  blockNo: null,
  floorNo: 'floorNo',
  unitNo: 'unitNo',
  streetNo: 'streetNo',
  streetName: 'street',
  suburb: 'suburb',
  state: 'state',
  postCode: 'postCode',
}

/** The names of the same fields in the backend's search for the distances to other stores. */
export const DISTANCE_FIELD_NAMES: Record<
  keyof CustomerAddress,
  keyof AlternativeDistanceAddressInput | null
> = {
  buildingName: 'buildingName',
  blockNo: null,
  floorNo: null,
  unitNo: 'unitNumber',
  streetNo: 'streetNumber',
  streetName: 'streetName',
  suburb: 'suburb',
  state: 'state',
  postCode: 'postalCode',
}
