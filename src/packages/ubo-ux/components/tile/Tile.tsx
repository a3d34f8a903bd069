/*
 * Draws a bordered container that turns into a button when it is given a press handler. Props that
 * the tile does not use itself go straight to ReportingPressable, while the look is worked out
 * from the hover and press state together with the active, required and disabled flags.
 */
import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import type { ReportData } from '../../runtime/reporting'
import { ReportingPressable } from '../../runtime/ReportingPressable'

type Props = {
  trackingId: string
  children?: ReactNode
  active?: boolean
  required?: boolean
  disabled?: boolean
  onPress?: () => void
  accessibilityLabel?: string
  metadata?: ReportData['metadata']
  testID?: string
  style?: StyleProp<ViewStyle>
}

/**
 * Later styles win: pressed covers hovered, the required border covers the active one, and the
 * caller's style comes last. A disabled tile shows neither of the two border colours.
 */
export function Tile({ active, required, accessibilityLabel, style, ...pressable }: Props) {
  const styles = useStyles()
  // Without a handler the tile has no role, no label and no hover or press look, so it does not
  // pose as something to press.
  const isButton = !!pressable.onPress

  return (
    <ReportingPressable
      {...pressable}
      component="Tile"
      role={isButton ? 'button' : undefined}
      aria-label={isButton ? accessibilityLabel : undefined}
      style={({ hovered, pressed }) => [
        styles.tile,
        isButton && [hovered && styles.hovered, pressed && styles.pressed],
        !pressable.disabled && [active && styles.active, required && styles.required],
        style,
      ]}
    />
  )
}

const useStyles = createUseStyles(({ borders, colors }) => ({
  tile: {
    backgroundColor: colors.surface.primary,
    borderRadius: borders.radius.md,
    borderWidth: borders.width.thick,
    borderColor: colors.border.primaryAlpha,
  },
  hovered: { backgroundColor: colors.fill.tertiaryHover },
  pressed: { backgroundColor: colors.fill.tertiaryPressed },
  active: { borderColor: colors.border.active },
  required: { borderColor: colors.border.negative },
}))
