/*
 * Draws one tab of a bottom bar: a pressable with an icon, an optional badge over the icon and a
 * one-line label. The selected and disabled flags are reduced to a single content colour that icon
 * and label share. The tab keeps no state; the caller passes `selected` and reacts to `onPress`.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import { ReportingPressable } from '../../runtime/ReportingPressable'
import { useTranslation } from '../../runtime/translation'
import { useTheme } from '../../runtime/useTheme'
import { Badge } from '../badge/Badge'
import { Icon, type IconName } from '../icon/Icon'

export type BottomBarItem<Key extends string = string> = {
  /**
   * Goes into the testID but not into the trackingId: with barId 'main', the key 'home' gives
   * `main.select-home`, while the trackingId is `main.select-tab` for whichever tab is pressed.
   */
  key: Key
  icon: IconName
  label: string
  disabled?: boolean
  /** A text to show on the icon, or `true` for a plain dot. */
  badge?: boolean | string
}

type Props = { barId: string; item: BottomBarItem; selected: boolean; onPress: () => void }

const ICON_SIZE = 32

/**
 * Disabled wins over selected, so a tab that is both gets 'disabled' and not 'brandAlt'. The
 * result is a key into the theme's content colours.
 */
function toneOf(selected: boolean, disabled: boolean) {
  if (disabled) return 'disabled'
  return selected ? 'brandAlt' : 'secondary'
}

export function BottomBarTab({ barId, item, selected, onPress }: Props) {
  // An empty string as `badge` counts as no badge, both for the drawing and for the aria-label.
  const { key, icon, label, badge, disabled = false } = item
  const { t } = useTranslation()
  const styles = useStyles()
  const color = useTheme().colors.content[toneOf(selected, disabled)]

  return (
    <ReportingPressable
      trackingId={`${barId}.select-tab`}
      testID={`${barId}.select-${key}`}
      component="BottomBar"
      role="tab"
      aria-label={badge ? `${label}, ${t('has notification')}` : label}
      aria-selected={selected}
      disabled={disabled}
      onPress={onPress}
      style={styles.tab}
    >
      <View style={styles.iconBox}>
        <Icon name={icon} filled={selected} size={ICON_SIZE} color={color} accessible={false} />
        {!!badge && (
          <View style={styles.badgeCentre}>
            <Badge color="red" label={typeof badge === 'string' ? badge : undefined} style={styles.badge} />
          </View>
        )}
      </View>
      <Text numberOfLines={1} style={[styles.label, { color }]}>
        {label}
      </Text>
    </ReportingPressable>
  )
}

const useStyles = createUseStyles(({ colors, size, text }) => ({
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: size[100],
    paddingBottom: size[150],
    backgroundColor: colors.surface.primary,
  },
  iconBox: { marginBottom: size[50] },
  badgeCentre: {
    position: 'absolute',
    top: size[150],
    right: size[150],
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: { position: 'absolute', alignSelf: 'center' },
  label: { ...text.label.xs.demi, textAlign: 'center' },
}))
