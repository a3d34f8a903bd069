/*
 * Draws the tooltip's bubble, placed against a target that has already been measured.
 * getTooltipPosition gives a point on the target's edge, a container of no size is put on that
 * point, and the bubble hangs off it. FACING ties the chosen side to the bubble's edge and arrow,
 * so that styles and markup agree. The "tail" kind adds a close button and the arrow.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTranslation } from '../../runtime/translation'
import { useTheme } from '../../runtime/useTheme'
import { ButtonIcon } from '../button/ButtonIcon'
import { Icon } from '../icon/Icon'
import type { AnchorRect } from '../portal/measureAnchor'
import { getTooltipPosition, type TooltipPosition } from './getTooltipPosition'

export type TooltipBubbleProps = {
  content?: string
  type?: 'plain' | 'tail'
  position?: TooltipPosition
  /** With a width the text wraps; without, it stays on one line. */
  width?: number
  onClose?: () => void
  trackingId?: string
}

/**
 * The arrow is centred on the bubble's edge, so half of the icon's box, 24, reaches out towards
 * the target and half lies over the bubble.
 */
const ARROW_SIZE = 48

/** By the bubble's side of the target: its edge that faces the target, and the arrow on that edge. */
const FACING = {
  above: { edge: 'bottom', arrow: 'arrow-drop-down' },
  below: { edge: 'top', arrow: 'arrow-drop-up' },
  left: { edge: 'right', arrow: 'arrow-right' },
  right: { edge: 'left', arrow: 'arrow-left' },
} as const

/**
 * Without a width the text is held to one line; with one it may take as many lines as it needs.
 * The arrow is hidden from assistive technology, as it is only decoration.
 */
export function TooltipBubble({
  target,
  content,
  type,
  position = 'above',
  width,
  onClose,
  trackingId = 'tooltip',
}: TooltipBubbleProps & { target: AnchorRect }) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const styles = useStyles({ type, position })

  return (
    <View style={[styles.tooltipContainer, getTooltipPosition(target, position)]}>
      <View role="tooltip" style={[styles.tooltip, { width }]}>
        <Text numberOfLines={width ? undefined : 1} style={styles.tooltipText}>
          {content}
        </Text>
        {type === 'tail' && (
          <>
            <ButtonIcon
              trackingId={`${trackingId}.close`}
              type="overlayAlphaAlt"
              size="small"
              icon="close"
              accessibilityLabel={t('close')}
              onPress={onClose}
            />
            <View style={styles.tooltipArrowContainer}>
              <Icon
                name={FACING[position].arrow}
                size={ARROW_SIZE}
                color={colors.fill.neutral}
                accessible={false}
              />
            </View>
          </>
        )}
      </View>
    </View>
  )
}

type Look = { type: TooltipBubbleProps['type']; position: TooltipPosition }

/**
 * The container has no size, so an offset from one of its edges is an offset from the point
 * itself. For "above", the edge is bottom: the bubble's lower edge sits size[400] over the point,
 * or size[200] for "plain", and the container's centring spreads the bubble evenly to left and
 * right. This way the bubble's own size never has to be measured.
 */
const useStyles = createUseStyles(({ borders, colors, shadows, size, text }, { type, position }: Look) => {
  const { edge } = FACING[position]
  // A line without thickness along the facing edge: full width for top and bottom, full height for
  // left and right. Centring the icon on it puts the arrow at the middle of that edge.
  const alongEdge =
    edge === 'top' || edge === 'bottom' ? { left: 0, right: 0, height: 0 } : { top: 0, bottom: 0, width: 0 }

  return {
    tooltipContainer: {
      position: 'absolute',
      width: 0,
      height: 0,
      alignItems: 'center',
      justifyContent: 'center',
    },
    tooltip: {
      ...shadows.lg,
      position: 'absolute',
      [edge]: type === 'plain' ? size[200] : size[400],
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: type === 'plain' ? size[100] : size[200],
      paddingHorizontal: size[200],
      borderRadius: borders.radius.sm,
      backgroundColor: colors.fill.neutral,
    },
    tooltipText: {
      ...text.body.md.book,
      flexGrow: 1,
      flexShrink: 1,
      marginHorizontal: type === 'tail' ? size[200] : 0,
      color: colors.content.primaryInverted,
    },
    tooltipArrowContainer: {
      position: 'absolute',
      [edge]: 0,
      ...alongEdge,
      alignItems: 'center',
      justifyContent: 'center',
      pointerEvents: 'none',
    },
  }
})
