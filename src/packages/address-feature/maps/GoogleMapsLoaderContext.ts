import { createContext, use } from 'react'

export const GoogleMapsLoaderContext = createContext<{ isLoaded: boolean } | undefined>(undefined)

/**
 * Whether the map script has loaded. Only a web host has a loader.
 * @public
 */
export function useGoogleMapsLoader() {
  const loader = use(GoogleMapsLoaderContext)
  if (!loader) throw new Error('useGoogleMapsLoader must be used within a GoogleMapsLoaderProvider')
  return loader
}
