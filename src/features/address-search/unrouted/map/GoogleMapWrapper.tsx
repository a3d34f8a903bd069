/*
 * Shows a full-size map with an optional delivery pin and moves the camera to each new centre it
 * is given. A press on the map goes to onMarkerDrop; the pin itself moves only when the parent
 * passes a new deliveryMarkerLocation.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { Marker } from '#/platform/map/sdk'
import type { MapViewHandle } from '#/platform/map/types'
import { FullSizeMap } from '../../map/FullSizeMap'

export type PinMapProps = {
  testID: string
  mapCenterLocation?: GeoLocation
  deliveryMarkerLocation?: GeoLocation
  /** Applies with the next move to a centre. */
  zoom?: number
  onMarkerDrop: (location: GeoLocation) => void
}

export function GoogleMapWrapper(props: PinMapProps) {
  const { testID, mapCenterLocation, deliveryMarkerLocation, zoom, onMarkerDrop } = props
  const { t } = useTranslation('delivery-address')
  const map = useRef<MapViewHandle>(null)
  const [isReady, setIsReady] = useState(false)

  // As an effect event it reads the current zoom, while a change of zoom alone does not run the
  // effect.
  const moveTo = useEffectEvent((center: GeoLocation) => map.current?.animateCamera({ center, zoom }))
  useEffect(() => {
    // A centre that arrives before the map is ready is not lost: the effect runs again once
    // isReady turns true.
    if (isReady && mapCenterLocation) moveTo(mapCenterLocation)
  }, [isReady, mapCenterLocation])

  return (
    <FullSizeMap
      ref={map}
      testID={`${testID}.google`}
      onReady={() => setIsReady(true)}
      onPress={onMarkerDrop}
    >
      {deliveryMarkerLocation && (
        <Marker
          testID={`${testID}.google.marker`}
          aria-label={t('Delivery Address')}
          coordinate={deliveryMarkerLocation}
        >
          <StaticSvgIcon name="deliveryLocationPin" isUnstyled />
        </Marker>
      )}
    </FullSizeMap>
  )
}
