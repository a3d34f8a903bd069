export type GeoLocation = { latitude: number; longitude: number }

export const AddressTypes = { Recent: 'recent', Saved: 'saved' } as const
export type AddressType = (typeof AddressTypes)[keyof typeof AddressTypes]

/** `name` is one of `AddressAttributeNames`, unless the backend or a stored address supplied it. */
export type AddressAttribute = { name: string; value: string }

export type DisplayAddress = { title: string; subtitle?: string }

export type AddressProviderDetails = {
  provider?: string
  providerAddressId?: string
  /** "completeAddress", "startingRegion", "default", or the attribute that a partial result matched. */
  searchByType?: string
}

export const COMPLETE_ADDRESS = 'completeAddress'

export type AddressViewMode = 'List' | 'Map'

export type DeliveryAddressStatus =
  | 'HasRequiredAttributes'
  | 'HasInvalidAttributes'
  | 'MissingRequiredAttributeManualAddressInputRequired'
  | 'PreConfirmAddress'
  | 'CanDelivery'
  | 'UnableToDelivery'

export type MethodAddressSelected =
  | 'AutoCompleteAddressSearch'
  | 'ChangeOrderDetails'
  | 'ChomeAddress'
  | 'CurrentLocation'
  | 'Map'
  | 'PreConfirmAddress'
  | 'RecentAddress'

export type DeliveryAddressSelectionAction =
  | 'ChangingMapView'
  | 'ConfirmingAddressDetails'
  | 'ConfirmingPreAddressDetails'
  | 'SelectedAddressFromAutoComplete'
  | 'SelectedAddressFromChome'
  | 'SelectedAddressFromMap'
  | 'SelectedCurrentLocationAddress'
  | 'SelectedRecentAddress'
  | 'UnSelectingAddress'

export type Address = {
  countryCode: string
  displayAddress: DisplayAddress
  attributes: AddressAttribute[]
  geoLocation?: GeoLocation
  /** The language of the display lines; English when absent. */
  locale?: string
  addressProviderDetails?: AddressProviderDetails

  // Set once the address is chosen or stored for delivery.
  id?: string
  type?: AddressType
  /** As in `StoredCustomerAddress`, whatever the `type`. */
  fromAccount?: string
  confirmationStatus?: 'Confirmed' | 'NotConfirmed'
  lastUsed?: number
  deliveryStoreNo?: number
  deliveryAddressStatus?: DeliveryAddressStatus
  methodAddressSelected?: MethodAddressSelected
  /** What the host's stored form holds beyond the address itself. */
  additionalProperties?: { storeNo?: string; deliveryInstructions?: string }
}

/** The value of the first attribute of that name. */
export function getAttributeValue(attributes: readonly AddressAttribute[], name: string): string | undefined {
  return attributes.find((attribute) => attribute.name === name)?.value
}
