/*
 * Draws a map marker as a `Badge` with an optional stem below it. `type` decides whether the badge
 * gets the label or the icon; with no `type` it gets neither, even if both are passed.
 */
import { View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { Badge, type BadgeColor } from '../badge/Badge'
import type { IconName } from '../icon/Icon'

/**
 * Colours whose stem is painted. With another badge colour the stem still takes up its height but
 * has no background.
 */
const STEM_COLORS: BadgeColor[] = ['black', 'white', 'blue', 'red']

type Variant = { type?: 'label' | 'icon'; color: BadgeColor }
type Props = Partial<Variant> & { label?: string; icon?: IconName; isPin?: boolean }

export function MapPin({ type, label, icon, color = 'black', isPin }: Props) {
  const styles = useStyles({ type, color })
  return (
    <View accessible={false} style={styles.pin}>
      <Badge
        size="md"
        color={color}
        label={type === 'label' ? label : undefined}
        icon={type === 'icon' ? icon : undefined}
        style={styles.head}
      />
      {isPin && <View style={styles.stem} />}
    </View>
  )
}

const useStyles = createUseStyles(({ colors, shadows, size }, { type, color }: Variant) => ({
  pin: { alignItems: 'center' },
  head: shadows.md,
  stem: {
    width: size[50],
    height: type === 'label' ? size[400] : size[200],
    backgroundColor: STEM_COLORS.includes(color) ? colors.badge[color] : undefined,
  },
}))
