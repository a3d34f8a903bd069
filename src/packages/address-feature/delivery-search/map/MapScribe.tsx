import { StyleSheet, View } from 'react-native'

/** Veils the map while there is nothing on it to choose. */
export function MapScribe() {
  return <View style={styles.scrim} />
}

const styles = StyleSheet.create({
  scrim: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    flexGrow: 1,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
    zIndex: 1,
  },
})
