/*
 * Draws a marker's picture, centred in its box: an image with an iconName gets the drawing of that
 * name, and one without it goes to MapPin with its own props.
 */
import { StyleSheet, View } from 'react-native'
import { MapPin } from '#/packages/ubo-ux'
import { DeliveryLocationPin } from './DeliveryLocationPin'
import type { MapMarkerIconImage, MapMarkerImage } from './mapViewProps'

/**
 * The keys are the names that iconName is looked up by.
 */
const mapMarkerIcons = { DeliveryLocationPin }

function MapMarkerIcon({ iconName, width, height }: MapMarkerIconImage) {
  const Drawing = mapMarkerIcons[iconName]
  return <Drawing width={width} height={height} />
}

export function MapMarker(image: MapMarkerImage) {
  return (
    <View style={styles.centred}>
      {'iconName' in image ? <MapMarkerIcon {...image} /> : <MapPin {...image} />}
    </View>
  )
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } })
