/*
 * Fills the space behind the home sheet with a background picture on white.
 */
import { StyleSheet, View } from 'react-native'
import { StaticImageComponent } from '../components/StaticImageComponent'

/** The picture behind the home sheet. */
export function HomeSceneContainer() {
  return (
    <View style={styles.backdrop}>
      <StaticImageComponent
        imageName="menu_background"
        resizeMode="contain"
        style={StyleSheet.absoluteFill}
      />
    </View>
  )
}

/**
 * The picture is positioned absolutely and gives its parent no height, so the backdrop needs
 * `flex: 1`.
 */
const styles = StyleSheet.create({ backdrop: { flex: 1, backgroundColor: 'white' } })
