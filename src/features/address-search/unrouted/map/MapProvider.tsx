/*
 * Renders the map of the named provider and throws for any name but "google".
 */
import { GoogleMapWrapper, type PinMapProps } from './GoogleMapWrapper'

export function MapProvider({ provider, ...map }: PinMapProps & { provider: string }) {
  if (provider !== 'google') throw new Error('Unknown Map Provider')
  return <GoogleMapWrapper {...map} />
}
