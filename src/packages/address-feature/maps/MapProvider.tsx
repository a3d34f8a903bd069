/*
 * Chooses the map by feature flag and passes the props on unchanged; Google wins when both flags
 * are on, and with neither nothing is drawn.
 */
import { useFeatures } from '../contexts/AddressFeatureContext'
import { AzureMaps } from './AzureMaps'
import { GoogleMaps } from './GoogleMaps'
import type { MapViewProps } from './mapViewProps'

/** The map of whichever service answers the delivery search. */
export function MapProvider(props: MapViewProps) {
  const [isAzureOn, isGoogleOn] = useFeatures().featureEnabled(
    'DeliveryAddressSearch-UseAzureMapsAddressProvider',
    'DeliveryAddressSearch-UseGoogleAddressProvider',
  )
  if (isGoogleOn) return <GoogleMaps {...props} />
  return isAzureOn ? <AzureMaps {...props} /> : null
}
