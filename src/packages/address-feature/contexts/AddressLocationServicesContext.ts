'use no memo' // The compiler cannot tell that a hook taken from a context is the same on every draw.

import { createContext, use } from 'react'
import type { GeoLocation } from '../core/address'

export type CurrentLocationOptions = { currentLocationEnabled: boolean }
export type CurrentLocation = { loading: boolean; location: GeoLocation | undefined }

export type LocationSource = {
  useCurrentLocationService: (options: CurrentLocationOptions) => CurrentLocation
}

const UNKNOWN_LOCATION: CurrentLocation = { loading: false, location: undefined }

export const AddressLocationServicesContext = createContext<LocationSource>({
  useCurrentLocationService: () => UNKNOWN_LOCATION,
})

export const useCurrentLocationService = (options: CurrentLocationOptions) =>
  use(AddressLocationServicesContext).useCurrentLocationService(options)
