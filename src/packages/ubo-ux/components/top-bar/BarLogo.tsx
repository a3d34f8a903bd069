import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { VantarosLogo } from '../logo/VantarosLogo'
import { VantarosTile } from '../logo/VantarosTile'

/** The logo's grid without the emblem at its left. */
const NAME_VIEW_BOX = '32 0 113 32'
const MIN_NAME_SCALE = 0.7

/** The logo in what room the bar's buttons leave: its name gets smaller, then gives way to the emblem alone. */
export function BarLogo({ inverted }: { inverted: boolean }) {
  const styles = useStyles()

  return (
    <View style={styles.logo}>
      <VantarosTile aria-hidden />
      <View style={styles.name}>
        <VantarosLogo
          inverted={inverted}
          width="100%"
          viewBox={NAME_VIEW_BOX}
          preserveAspectRatio="xMinYMid meet"
        />
      </View>
    </View>
  )
}

const useStyles = createUseStyles(({ logoSizes: { primary, tile } }) => {
  const nameWidth = primary.standard.width - tile.standard.width
  return {
    // A name without room wraps onto a second line, which is cut off.
    logo: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      overflow: 'hidden',
      minWidth: tile.standard.width,
      height: tile.standard.height,
    },
    name: { flexGrow: 1, flexBasis: nameWidth * MIN_NAME_SCALE, maxWidth: nameWidth },
  }
})
