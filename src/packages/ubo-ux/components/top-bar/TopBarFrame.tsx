/*
 * Gives the top bars their common layout: an outer band padded by the safe area's top inset, and a
 * row inside it.
 */
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from '#/platform/safe-area'
import { createUseStyles } from '../../runtime/createUseStyles'

type Props = ViewProps & { isOverlay?: boolean; bandStyle?: StyleProp<ViewStyle> }

/** A band that reaches under the status bar, and the row of controls in it, which takes the other props. */
export function TopBarFrame({ isOverlay = false, bandStyle, style, ...row }: Props) {
  // The inset goes in as a style argument, so an inset of 47 pads the band by 47 and the controls
  // start below it. The style prop reaches the row and bandStyle the band; each comes last and can
  // override the defaults.
  const styles = useStyles({ isOverlay, topInset: useSafeAreaInsets().top })

  return (
    <View style={[styles.safeArea, bandStyle]}>
      <View {...row} style={[styles.container, style]} />
    </View>
  )
}

const useStyles = createUseStyles(
  ({ colors, size }, { isOverlay, topInset }: { isOverlay: boolean; topInset: number }) => ({
    safeArea: {
      width: '100%',
      paddingTop: topInset,
      backgroundColor: isOverlay ? 'transparent' : colors.surface.primary,
    },
    container: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: size[150],
      paddingHorizontal: size[400],
    },
  }),
)
