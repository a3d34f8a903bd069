import type { GeoLocation } from '../core/address'
import type { StoreTypes } from '../core/storeRecord'

export type PickupSearchError = { errorCode: string }
export type SetPickupSearchError = (error: PickupSearchError | undefined) => void

/** The place that stores are looked up around. */
export type PickupPlace = {
  storeProviderDetails: { providerStoreId: string; provider?: string; locationSearch?: GeoLocation }
  type?: (typeof StoreTypes)[keyof typeof StoreTypes]
}

export type PickupSelectionAction =
  | 'UnSelectingStore'
  | 'SelectedAddressFromAutoComplete'
  | 'SelectedCurrentLocation'
  | 'SelectedStoreFromMap'
  | 'SelectedRecentStore'

/** How the parts of the pickup screen change what they share. */
export type PickupSearchControls = {
  setError: SetPickupSearchError
  setSearchInput: (text: string) => void
  pickupStoreChange: (action: PickupSelectionAction, place?: PickupPlace) => void
}
