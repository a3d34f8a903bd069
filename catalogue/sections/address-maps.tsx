/*
 * Shows the same movable pin on two map providers, to compare them through their shared props. A
 * press on the map or a drag of the pin updates the position, which moves the marker and the
 * coordinates written below. Each map keeps its own position.
 */
import { type ComponentType, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { GeoLocation } from '#/packages/address-feature/core/address'
import { AzureMaps } from '#/packages/address-feature/maps/AzureMaps'
import { GoogleMaps } from '#/packages/address-feature/maps/GoogleMaps'
import type { MapMarkerLocation, MapViewProps } from '#/packages/address-feature/maps/mapViewProps'
import { AppFrame } from '../AppFrame'
import { Example } from '../Example'
import type { Section } from '../Section'

const WATTLE_STREET = { latitude: -33.871, longitude: 151.205 }

/**
 * Both lie 0.0006 degrees of longitude from the starting pin, one on each side, so they stay apart
 * from it. The first has no `markerImage` and so shows the provider's default handling; the second
 * names an icon.
 */
const NEIGHBOURS: MapMarkerLocation[] = [
  { markerId: 'standard', latitude: -33.8712, longitude: 151.2044 },
  {
    markerId: 'drawn',
    latitude: -33.8712,
    longitude: 151.2056,
    markerImage: { iconName: 'DeliveryLocationPin', width: 40, height: 40 },
  },
]

type Props = { title: string; Map: ComponentType<MapViewProps>; others?: MapMarkerLocation[] }

function MovablePin({ title, Map, others = [] }: Props) {
  const [position, setPosition] = useState<GeoLocation>(WATTLE_STREET)
  // Rebuilt from `position` on each render, so state alone decides where the pin stands.
  const pin: MapMarkerLocation = {
    ...position,
    markerId: 'pin',
    moveable: true,
    centreMapToMarker: true,
    markerImage: { type: 'label', label: 'Deliver Here', isPin: true, color: 'blue' },
  }

  // A press hands over the location itself, while a marker move wraps it in an event. The text
  // rounds to four decimals, so the start reads -33.8710, 151.2050.
  return (
    <Example title={title}>
      <View style={styles.frame}>
        <Map
          markerLocations={[pin, ...others]}
          currentZoomLevel={17}
          mapContainerStyle={styles.map}
          onMapPress={setPosition}
          onMarkerMove={({ location }) => setPosition(location)}
        />
      </View>
      <Text>{`${title}: ${position.latitude.toFixed(4)}, ${position.longitude.toFixed(4)}`}</Text>
    </Example>
  )
}

function Content() {
  return (
    <AppFrame>
      <ScrollView contentContainerStyle={styles.page}>
        <MovablePin title="Google" Map={GoogleMaps} others={NEIGHBOURS} />
        <MovablePin title="Azure" Map={AzureMaps} />
      </ScrollView>
    </AppFrame>
  )
}

export const section: Section = { title: 'Address maps', Content, fillsScreen: true }

/**
 * The frame needs a fixed height: inside a scroll view, a map with `flex: 1` would have no height
 * to fill.
 */
const styles = StyleSheet.create({
  page: { gap: 24, padding: 16 },
  frame: { borderRadius: 12, height: 300, overflow: 'hidden' },
  map: { flex: 1 },
})
