/*
 * Draws an icon either plain or on a filled circle, and in both forms keeps it from being an
 * accessibility element of its own.
 */
import type { ComponentProps } from 'react'
import { View } from 'react-native'
import { createUseStyles, Icon, useTheme } from '#/packages/ubo-ux'

export type InfoIconProps = ComponentProps<typeof Icon> & {
  /** `color` then fills a circle behind a light icon. */
  circleIcon?: boolean
}

const PLAIN_ICON_SIZE = 40

export function InfoIconComponent({ circleIcon, ...icon }: InfoIconProps) {
  const { colors, size } = useTheme()
  const styles = useStyles()

  // The order of the props matters: size and style can be replaced by the caller, accessible
  // cannot.
  if (!circleIcon) return <Icon size={PLAIN_ICON_SIZE} style={styles.spaced} {...icon} accessible={false} />

  // Only name, filled and color are used in this form, and color moves to the background.
  return (
    <View style={[styles.circle, styles.spaced, { backgroundColor: icon.color }]}>
      <Icon
        name={icon.name}
        filled={icon.filled}
        size={size[600]}
        color={colors.fill.overlay}
        accessible={false}
      />
    </View>
  )
}

const useStyles = createUseStyles(({ borders, size }) => ({
  spaced: { marginBottom: size[400] },
  circle: {
    width: size[1400],
    height: size[1400],
    borderRadius: borders.radius.full,
    alignItems: 'center',
    justifyContent: 'center',
  },
}))
