/*
 * Stacks a small bordered disc on a larger translucent one, which is left out once `isAccurate` is
 * true; leaving the prop out counts as approximate. The halo is positioned absolutely, so showing
 * or hiding it does not change the container's size.
 */
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'

/** The user's own position on a map, with a halo while it is only approximate. */
export function LocationPuck({ isAccurate }: { isAccurate?: boolean }) {
  const styles = useStyles()
  return (
    <View style={styles.container}>
      {!isAccurate && <View style={styles.halo} />}
      <View style={styles.puck} />
    </View>
  )
}

const useStyles = createUseStyles(({ borders, colors, opacity, shadows, size }) => {
  // Shared by halo and puck, so both keep one colour.
  const disc = (diameter: number) => ({
    width: diameter,
    height: diameter,
    borderRadius: borders.radius.full,
    backgroundColor: colors.content.brandAlt,
  })
  return {
    container: { alignItems: 'center', justifyContent: 'center' },
    halo: { ...disc(size[1200]), position: 'absolute', opacity: opacity[300] },
    puck: {
      ...disc(size[400]),
      ...shadows.xs,
      borderWidth: borders.width.thick,
      borderColor: colors.surface.primary,
    },
  }
})
