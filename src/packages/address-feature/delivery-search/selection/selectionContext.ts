/*
 * Describes what the selection steps work with: a snapshot of the search, the feature flags, and
 * the functions for validating, looking up, reporting and writing. The snapshot does not follow
 * later writes, so after calling setSelection a step still sees the earlier `selection`.
 */
import type { useReportAutoCompleteDelivery } from '../../analytics/useReportAutoCompleteDelivery'
import type {
  Address,
  AddressViewMode,
  DeliveryAddressSelectionAction,
  GeoLocation,
} from '../../core/address'
import type { DeliveryStoreSearchResult } from '../position/useStoreDeliverySearch'
import type { DeliverySearchError } from '../useDeliverySearchError'
import type { AddressValidationResult } from './addressValidationResult'
import type { DeliveryAddressMatchResult } from './useSearchDeliveryAddressMatch'

export type SelectionFlags = {
  /** The order-time step finds the store from the address. */
  skipsStoreLookup: boolean
  /**
   * With this on, even a complete address in the list view gets the confirm card before its store
   * is looked up.
   */
  asksForAdditionalFields: boolean
  keepsOwnAddressList: boolean
  confirmsRecentAddresses: boolean
  isPostcodeFirst: boolean
  opensMapWhenInvalid: boolean
}

export type SelectionReporter = Pick<
  ReturnType<typeof useReportAutoCompleteDelivery>,
  | 'reportConfirmAddressMaps'
  | 'reportManualAddressAttributeEntryRequired'
  | 'reportSelectedAddressIncomplete'
  | 'reportSelectedAutoCompleteAddress'
  | 'reportStoreDetailsError'
>

/** The search as it was when an event arrived, and all that the event may do to it. */
export type SelectionContext = {
  action: DeliveryAddressSelectionAction
  selection: Address | undefined
  viewMode: AddressViewMode
  addressInput: string
  flags: SelectionFlags

  validationAddress: (address: Address, viewMode: AddressViewMode) => AddressValidationResult
  /**
   * A promise that resolves without a matching address is an ordinary outcome, which the caller
   * turns into an error code.
   */
  findMatchingDeliveryAddress: (
    address: Address,
    source: 'AddressProvider' | 'PreConfirmAddress',
    isPreConfirm: boolean,
  ) => Promise<DeliveryAddressMatchResult>
  getDeliveryStoreByGeolocation: (position: GeoLocation) => Promise<DeliveryStoreSearchResult>
  reporter: SelectionReporter

  /**
   * Passing undefined clears the selection; setError clears the error in the same way.
   */
  setSelection: (selection: Address | undefined) => void
  setError: (error: DeliverySearchError | undefined) => void
  toggleViewMode: () => void
}
