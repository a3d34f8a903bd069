/*
 * Connects the state from useDeliverySearchMapComponent to the map and lays a veil over it on
 * request. Apart from the veil flag, whatever the hook returns is passed to MapProvider as a prop.
 */
import { MapProvider } from '../../maps/MapProvider'
import { getDeliverySearchMapStyle } from './getDeliverySearchMapStyle'
import { MapScribe } from './MapScribe'
import { type DeliverySearchMapProps, useDeliverySearchMapComponent } from './useDeliverySearchMapComponent'

export function DeliverySearchMap(props: DeliverySearchMapProps) {
  const { showScrimOverlay, ...map } = useDeliverySearchMapComponent(props)

  return (
    <>
      {showScrimOverlay && <MapScribe />}
      <MapProvider {...map} mapContainerStyle={getDeliverySearchMapStyle().mapContainer} />
    </>
  )
}
