/*
 * Paints a themed surface as wide and as high as the width and inner height that useSize reports,
 * with the emblem centred in it. The emblem gets no props, so it keeps its default size.
 */
import { View } from 'react-native'
import { createUseStyles } from '#/packages/ubo-ux'
import { useSize } from '../size/SizeContext'
import { VantarosLogoIcon } from './drawings/brandIcons'

/** Fills the sized area with the emblem while something loads. */
export function LoadingOval() {
  const { width, innerHeight } = useSize()
  const styles = useStyles()

  return (
    <View style={[styles.area, { width, height: innerHeight }]}>
      <VantarosLogoIcon />
    </View>
  )
}

const useStyles = createUseStyles((theme) => ({
  area: {
    alignItems: 'center',
    backgroundColor: theme.colors.surface.primary,
    bottom: 0,
    justifyContent: 'center',
    top: 0,
  },
}))
