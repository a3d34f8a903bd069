/*
 * Holds the fixed styles of the map; the getter returns the same object on every call.
 */
import { StyleSheet } from 'react-native'

const styles = StyleSheet.create({
  mapContainer: { width: '100%', height: '100%', flexGrow: 1, overflow: 'hidden' },
  availableAreaContainer: { position: 'absolute', width: '100%', height: '100%', zIndex: 2 },
})

export const getDeliverySearchMapStyle = () => styles
