/*
 * Measures the anchor, then opens a portal with a full-window backdrop and a card placed by
 * `calcPopoverPosition`. A press on the backdrop calls `onClose` and nothing more, so the parent
 * closes the popover by unmounting it.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { page } from '#/platform/page'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTranslation } from '../../runtime/translation'
import { useTheme } from '../../runtime/useTheme'
import type { SizeStep } from '../../theme/size'
import { type AnchorRect, measureAnchor } from '../portal/measureAnchor'
import { Portal } from '../portal/Portal'
import { calcPopoverPosition } from './calcPopoverPosition'

type Props = {
  trackingId: string
  anchorEl?: Pick<View, 'measure'> | null
  gap?: SizeStep
  onClose?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A card beside `anchorEl`. It shows once the anchor is measured, and until it is unmounted. */
export function Popover({ trackingId, anchorEl, gap, onClose, style, children }: Props) {
  const { t } = useTranslation()
  const theme = useTheme()
  const styles = useStyles()
  // Undefined until the first measurement arrives. It is not reset, so if `anchorEl` later becomes
  // null the card stays at the last measured place.
  const [anchor, setAnchor] = useState<AnchorRect>()

  // Runs after mounting and when `anchorEl` changes to another element. An anchor that merely
  // moves or resizes is not measured again.
  useEffect(() => {
    if (anchorEl) measureAnchor(anchorEl, setAnchor)
  }, [anchorEl])

  if (!anchor) return null
  return (
    <Portal anchored>
      <ReportingPressable
        trackingId={`${trackingId}.press-backdrop`}
        component="Popover"
        role="button"
        aria-label={t('close')}
        onPress={onClose}
        style={styles.background}
      />
      <View style={[styles.card, calcPopoverPosition(anchor, theme, gap), { width: anchor.width }, style]}>
        {children}
      </View>
    </Portal>
  )
}

/**
 * The backdrop and the card are siblings in the portal, each with its own `zIndex`, so a press on
 * the card does not pass through the backdrop's handler.
 */
const useStyles = createUseStyles(({ borders, colors, shadows, zIndex }) => ({
  background: {
    ...page.pinnedToWindow,
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    cursor: 'auto',
    zIndex: zIndex.overlay,
  },
  card: {
    ...shadows.lg,
    position: 'absolute',
    borderRadius: borders.radius.lg,
    backgroundColor: colors.surface.primary,
    zIndex: zIndex.popover,
  },
}))
