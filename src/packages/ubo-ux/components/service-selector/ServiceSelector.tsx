/*
 * Shows a rounded pill: an icon on a coloured disc, then the service and schedule on one line with
 * the location below. `onPress` decides whether the pill is a button. With it, the pill gets a
 * role, a spoken label and a drop-down arrow; without it, the same tree is drawn disabled and not
 * accessible. One `isPickup` flag picks both the icon and, through `useStyles`, the colour of the
 * disc.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTheme } from '../../runtime/useTheme'
import { Icon } from '../icon/Icon'

/** How, when and where an order is served. */
export type ServiceSummary = {
  type?: 'pickup' | 'delivery'
  serviceLabel?: string
  scheduleLabel?: string
  locationLabel?: string
}

export type ServiceSelectorProps = ServiceSummary & {
  trackingId: string
  /**
   * Limits the lines of the location text; left undefined, it sets no limit.
   */
  addressLines?: number
  /** Without it the pill only informs. */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

const ARROW_SIZE = 24

export function ServiceSelector({
  trackingId,
  type,
  serviceLabel = '',
  scheduleLabel = '',
  locationLabel = '',
  addressLines,
  onPress,
  style,
}: ServiceSelectorProps) {
  const { colors, size } = useTheme()
  // Anything but `pickup` is drawn as a delivery, a missing `type` included.
  const isPickup = type === 'pickup'
  const styles = useStyles(isPickup)

  // The labels default to empty strings, so the templates below don't print "undefined". With
  // "Delivery", "Today" and "Main Street" the spoken label is "Delivery Today, Main Street". The
  // visible line joins the first two with a no-break space, so the line can't break at the join.
  return (
    <ReportingPressable
      trackingId={trackingId}
      component="ServiceSelector"
      disabled={!onPress}
      accessible={!!onPress}
      role={onPress && 'button'}
      aria-label={onPress && `${serviceLabel} ${scheduleLabel}, ${locationLabel}`}
      onPress={onPress}
      style={({ hovered, pressed }) => [
        styles.pill,
        hovered && styles.hovered,
        pressed && styles.pressed,
        style,
      ]}
    >
      <View style={styles.disc}>
        <Icon
          name={isPickup ? 'store' : 'electric-moped-custom'}
          filled
          size={size[500]}
          color={colors.content.primaryInverted}
          accessible={false}
        />
      </View>
      <View style={styles.texts}>
        <Text style={styles.service}>{`${serviceLabel}\u00A0${scheduleLabel}`}</Text>
        <View style={styles.locationRow}>
          <Text numberOfLines={addressLines} style={styles.location}>
            {locationLabel}
          </Text>
          {onPress && (
            <Icon name="arrow-drop-down" size={ARROW_SIZE} accessible={false} style={styles.arrow} />
          )}
        </View>
      </View>
    </ReportingPressable>
  )
}

/**
 * `texts` takes the room beside the disc and can shrink. `location` must be able to shrink as
 * well, or a long address would push the arrow out of its row.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }, isPickup: boolean) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: size[150],
    borderRadius: borders.radius.full,
    backgroundColor: colors.fill.tertiary,
  },
  hovered: { backgroundColor: colors.fill.tertiaryHover },
  pressed: { backgroundColor: colors.fill.tertiaryPressed },
  disc: {
    padding: size[200],
    borderRadius: borders.radius.full,
    backgroundColor: isPickup ? colors.fill.brand : colors.fill.brandAlt,
  },
  texts: { flexGrow: 1, flexShrink: 1, marginLeft: size[200] },
  service: { ...text.label.sm.book, color: colors.content.primary },
  locationRow: { flexDirection: 'row', alignItems: 'center', marginTop: size[50] },
  location: { ...text.label.sm.demi, flexShrink: 1, color: colors.content.primary },
  arrow: { height: size[350] },
}))
