import type { AddressViewMode } from '../core/address'

/** A lookup by position takes this view's provider settings, whichever view asks. */
export const geolocationSearchViewMode: AddressViewMode = 'List'
