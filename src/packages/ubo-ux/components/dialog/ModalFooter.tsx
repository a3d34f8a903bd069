/*
 * Builds the bottom of a dialog: nothing, the caller's own component, or up to two buttons
 * arranged by `footerType`. It supplies default ids, sizes and styles, which the props of each
 * button may replace.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { Button, type ButtonProps } from '../button/Button'

/**
 * Default button size for each layout; the keys also define which layouts exist.
 */
const BUTTON_SIZES = { single: 'large', stacked: 'large', tabular: 'medium', custom: 'medium' } as const

type FooterLayout = keyof typeof BUTTON_SIZES

export type FooterProps = {
  trackingId: string
  footerType?: FooterLayout | 'none'
  footerDivider?: boolean
  /** Floats the footer over the bottom of the body. */
  footerOverlay?: boolean
  /** Replaces the buttons. */
  footerComponent?: ReactNode
  /**
   * Spread after the defaults, so a `style` given here replaces the layout's flex and margins
   * instead of merging with them.
   */
  primaryButtonProps?: Partial<ButtonProps>
  secondaryButtonProps?: Partial<ButtonProps>
}

export function ModalFooter({
  trackingId,
  footerType = 'single',
  footerDivider = true,
  footerOverlay = false,
  footerComponent,
  primaryButtonProps,
  secondaryButtonProps,
}: FooterProps) {
  const styles = useStyles({ footerType, footerDivider, footerOverlay })

  // 'none' beats even a `footerComponent`. The check stands after the hook, which must run on
  // every render, and narrows the type for the size lookup below.
  if (footerType === 'none') return null
  if (footerComponent) return <View style={styles.footer}>{footerComponent}</View>

  const size = BUTTON_SIZES[footerType]
  return (
    <View style={styles.footer}>
      {primaryButtonProps && (
        <Button
          trackingId={`${trackingId}.primary_action`}
          size={size}
          style={styles.button}
          {...primaryButtonProps}
        />
      )}
      {secondaryButtonProps && (
        <Button
          trackingId={`${trackingId}.secondary_action`}
          size={size}
          style={[styles.button, styles.secondaryBtn]}
          {...secondaryButtonProps}
        />
      )}
    </View>
  )
}

type Look = Required<Pick<FooterProps, 'footerType' | 'footerDivider' | 'footerOverlay'>>

/**
 * 'tabular' uses 'row-reverse', so the primary button, rendered first, ends up on the right and
 * the gap is the secondary's right margin. 'stacked' puts the gap above the secondary instead.
 * 'custom' drops the padding so that its content can reach the edges. An overlaid footer has
 * neither background nor top border, so `footerDivider` has no effect on it.
 */
const useStyles = createUseStyles(
  ({ borders, colors, size }, { footerType, footerDivider, footerOverlay }: Look) => ({
    footer: {
      flexDirection: footerType === 'tabular' ? 'row-reverse' : 'column',
      padding: footerType === 'custom' ? 0 : size[400],
      ...(footerOverlay
        ? { position: 'absolute', bottom: 0, width: '100%' }
        : {
            backgroundColor: colors.surface.primary,
            borderTopWidth: footerDivider ? borders.width.thin : borders.width.none,
            borderTopColor: colors.border.secondary,
          }),
    },
    button: footerType === 'tabular' ? { flex: 1 } : {},
    secondaryBtn: {
      marginTop: footerType === 'stacked' ? size[200] : 0,
      marginRight: footerType === 'tabular' ? size[200] : 0,
    },
  }),
)
