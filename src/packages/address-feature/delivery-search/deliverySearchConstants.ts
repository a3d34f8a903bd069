import type { AddressViewMode, DeliveryAddressSelectionAction } from '../core/address'

/** In the list view, the search hides its components while it passes one of these on. */
export const hideComponentsSelectionActions: readonly DeliveryAddressSelectionAction[] = [
  'SelectedAddressFromAutoComplete',
  'ConfirmingAddressDetails',
]

/** A lookup by position takes this view's provider settings, whichever view asks. */
export const geolocationSearchViewMode: AddressViewMode = 'List'
