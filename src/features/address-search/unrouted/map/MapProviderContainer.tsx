/*
 * Decides where the delivery map looks and where its pin stands, and hands both to MapProvider.
 * Detected and delivery locations each move the camera when they change, but only a delivery
 * location sets the marker. A dropped pin is just reported upwards and comes back as a new
 * deliveryLocation.
 */
import { useState } from 'react'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { useCountryConfig } from '#/services/market/ConfigContext'
import { useAdjustOnChange } from '../../useAdjustOnChange'
import { getMapCenterAndZoomLevelByCounty } from './getMapCenterAndZoomLevelByCounty'
import { MapProvider } from './MapProvider'

const SPOT_ZOOM = 19

type Props = {
  testID: string
  deliveryLocation?: GeoLocation
  detectedLocation?: GeoLocation
  locationDetectionPermitted?: boolean
  onMarkerDrop: (location: GeoLocation) => void
}

/** Looks at whichever came last, the device's position or the delivery location, and else at the market. */
export function MapProviderContainer(props: Props) {
  const { testID, deliveryLocation, detectedLocation, locationDetectionPermitted, onMarkerDrop } = props
  const { COUNTRY } = useCountryConfig()
  // Centre and zoom are set together, so that the map does not pair a new centre with the zoom of
  // the last one.
  const [camera, setCamera] = useState<{ centre: GeoLocation; zoom: number }>()
  const [marker, setMarker] = useState<GeoLocation>()

  // A copy, so that the map also returns to a centre from which the customer has panned away.
  const lookAt = ({ latitude, longitude }: GeoLocation, zoom: number) =>
    setCamera({ centre: { latitude, longitude }, zoom })

  useAdjustOnChange([detectedLocation, locationDetectionPermitted], () => {
    if (locationDetectionPermitted && detectedLocation) lookAt(detectedLocation, SPOT_ZOOM)
    // Compared with false on purpose: while the permission is still undefined, neither branch
    // moves the camera.
    if (locationDetectionPermitted === false && !detectedLocation) {
      const market = getMapCenterAndZoomLevelByCounty(COUNTRY)
      lookAt(market, market.zoomLevel)
    }
  })

  useAdjustOnChange(deliveryLocation, () => {
    // When the delivery location is cleared, camera and marker stay where they are.
    if (!deliveryLocation?.latitude || !deliveryLocation.longitude) return
    lookAt(deliveryLocation, SPOT_ZOOM)
    setMarker(deliveryLocation)
  })

  return (
    <MapProvider
      provider="google"
      testID={testID}
      mapCenterLocation={camera?.centre}
      zoom={camera?.zoom}
      deliveryMarkerLocation={marker}
      onMarkerDrop={onMarkerDrop}
    />
  )
}
