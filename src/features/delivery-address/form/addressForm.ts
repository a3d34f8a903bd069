import type { CustomerAddress } from '#/packages/address-feature/core/storedCustomerAddress'

export const TESTID_PREFIX = 'delivery-address'

export const ROW_TEST_ID = `${TESTID_PREFIX}.view`

/** @public */
export const POSTCODE_FLEX = 3

/** Text keys of the "delivery-address" namespace. */
export const LOCAL_TEXT = {
  deliveryTitle: 'Delivery Address',
  startOrder: 'Search',
  addressNickName: 'Address Nickname',
  addressUnit: 'Unit Number',
  addressNumber: 'Street Number',
  addressStreet: 'Street',
  addressSuburb: 'Suburb',
  addressPostcode: 'Post Code',
  addressState: 'State',
  addressRemember: 'Remember this Delivery Address',
  addressAddition: 'Addition',
  addressCityOrPostcode: 'City or Postal Code',
  addressFloor: 'Floor Number',
  addressBuildingName: 'BuildingNameFieldPlaceholder',
}

/** These are also the variables of the backend's address search. */
export type AddressFieldCode = Exclude<keyof CustomerAddress, 'blockNo'>

export type ManualDeliveryAddress = Partial<Record<AddressFieldCode, string | null>>

export type FieldCheck = (value?: string | null) => boolean

export type AddressInputConfig = {
  code: AddressFieldCode
  required: boolean
  /** A text key. */
  placeholder: string
  keyboardType?: 'numeric'
  textContentType?: 'postalCode'
  validate?: FieldCheck
  /** Filled by a search, not by the customer. */
  disabled?: boolean
  minChar?: number
  autoSuggest?: boolean
}

/** What the form's screen hands to a market's layout. */
export type LayoutProps = {
  /** What the fields show. */
  typed: ManualDeliveryAddress
  /** What is judged and sent: the typed texts, tidied, and suggestions just as the backend writes them. */
  address: ManualDeliveryAddress
  /**
   * A phone may fill in several fields before the form is drawn again, so `isValid` is given the changed address.
   * For a field that takes suggestions, `picked` goes into it in place of the typed text.
   */
  onChangeAddress: (
    typed: ManualDeliveryAddress,
    isValid: (address: ManualDeliveryAddress) => boolean,
    picked?: ManualDeliveryAddress,
  ) => void
  onReset: (typed: ManualDeliveryAddress, isValid: boolean) => void
  onSubmitEditing: () => void
}
