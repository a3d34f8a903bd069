/*
 * Shows the located address as a marker on a full-size map and adds a panel to confirm it once the
 * store lookup has an outcome. A press on the map goes to `fetchGeoAddress`; the `geoAddress` that
 * comes back through the props then moves both marker and camera.
 */
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { DeliveryAddressRequest } from '#/ordering/addresses/addressRecords'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { Marker } from '#/platform/map/sdk'
import type { MapViewHandle } from '#/platform/map/types'
import { positionOf } from '../google/deliveryAddressRequests'
import { FullSizeMap } from '../map/FullSizeMap'
import type { StoreDetails } from '../stores/storeDetails'
import { ConfirmPinnedAddress } from './ConfirmPinnedAddress'
import type { LocatedLine } from './locatePoint'

const NEIGHBOURHOOD_ZOOM = 14

type Props = {
  geoAddress?: LocatedLine
  storeDetails?: StoreDetails
  storeServerError?: { message: string }
  fetchGeoAddress: (coordinate: GeoLocation) => void
  retryStore: () => void
  onConfirm: (address: DeliveryAddressRequest, store: StoreDetails) => void
}

export function DeliveryAddressMap(props: Props) {
  const { geoAddress, storeDetails, storeServerError, fetchGeoAddress, retryStore, onConfirm } = props
  const { t } = useTranslation('delivery-address')
  const map = useRef<MapViewHandle>(null)
  // A ref and not state, because a change needs no new render. The effect below reads it to tell
  // the first camera move from later ones.
  const hasZoomed = useRef(false)
  const [isReady, setIsReady] = useState(false)

  // `isReady` is a dependency so that an address located before the map was ready still gets its
  // camera move.
  useEffect(() => {
    const center = geoAddress && positionOf(geoAddress)
    if (!isReady || !center) return
    // After the first move the zoom is the customer's.
    map.current?.animateCamera(hasZoomed.current ? { center } : { center, zoom: NEIGHBOURHOOD_ZOOM })
    hasZoomed.current = true
  }, [isReady, geoAddress])

  const position = geoAddress && positionOf(geoAddress)
  // Settled means there are store details, a lookup error, or no `additionalData` and so nothing
  // to look up. An address with none of these is still waiting for its store, and the panel stays
  // hidden.
  const isSettled = geoAddress && Boolean(storeDetails ?? storeServerError ?? !geoAddress.additionalData)

  return (
    <>
      <FullSizeMap
        ref={map}
        testID="delivery-address-map"
        onReady={() => setIsReady(true)}
        onPress={fetchGeoAddress}
      >
        {position && (
          <Marker
            testID="delivery-address-map.marker"
            aria-label={t('Delivery Address')}
            coordinate={position}
          />
        )}
      </FullSizeMap>
      {isSettled && (
        <ConfirmPinnedAddress
          deliveryAddress={geoAddress.additionalData}
          storeDetails={storeDetails}
          storeError={storeServerError}
          onConfirm={onConfirm}
          onRetryStore={retryStore}
        />
      )}
    </>
  )
}
