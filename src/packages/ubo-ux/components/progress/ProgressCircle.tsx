/*
 * Shows a spinning ring for work of unknown length, with an optional icon at its centre and a
 * label below. The rotation is driven by an animated value that lives as long as the component, so
 * renders do not disturb it. Only the ring turns; the icon is laid over it as a sibling and stays
 * upright.
 */
import { useEffect, useState } from 'react'
import { Animated, Easing, type StyleProp, Text, View, type ViewStyle } from 'react-native'
import { HAS_NATIVE_DRIVER } from '#/platform/animation'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTheme } from '../../runtime/useTheme'
import { Icon, type IconName } from '../icon/Icon'

/**
 * Steps of the theme's size scale: the ring's diameter and the icon that fits inside it.
 */
const SIZES = {
  sm: { ring: 600, icon: 300 },
  md: { ring: 900, icon: 500 },
  lg: { ring: 1200, icon: 600 },
  xl: { ring: 1600, icon: 800 },
} as const

const TURN_MS = 1000

type Size = keyof typeof SIZES

type Props = { size?: Size; label?: string; icon?: IconName; style?: StyleProp<ViewStyle> }

/**
 * An empty or absent label shows no text, and the ring is then announced as "Loading".
 */
export function ProgressCircle({ size = 'md', label, icon, style }: Props) {
  const theme = useTheme()
  const styles = useStyles(size)
  const rotate = useEndlessRotation()

  return (
    <View
      accessible
      role="progressbar"
      aria-label={label || 'Loading'}
      aria-live="polite"
      style={[styles.container, style]}
    >
      <View>
        <Animated.View style={[styles.progressCircle, { transform: [{ rotate }] }]} />
        {icon && (
          <View style={styles.iconCenter}>
            <Icon name={icon} size={theme.size[SIZES[size].icon]} accessible={false} />
          </View>
        )}
      </View>
      {!!label && <Text style={styles.label}>{label}</Text>}
    </View>
  )
}

function useEndlessRotation() {
  // Created once through the state initialiser; a new value on each render would restart the
  // effect and the turn with it.
  const [turn] = useState(() => new Animated.Value(0))

  useEffect(() => {
    // An endless animation must not count as an interaction, or work that waits for interactions
    // to finish would be held up.
    const rotation = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: TURN_MS,
        easing: Easing.linear,
        useNativeDriver: HAS_NATIVE_DRIVER,
        isInteraction: false,
      }),
    )
    rotation.start()
    return () => rotation.stop()
  }, [turn])

  // A quarter of the way through, 0.25 becomes 90deg. Since 360deg looks the same as 0deg, the
  // loop restarts without a visible jump.
  return turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
}

/**
 * The top border has a colour of its own, without which the turning of a plain circle could not be
 * seen.
 */
const useStyles = createUseStyles((theme, size: Size) => ({
  container: { alignItems: 'center', justifyContent: 'center' },
  progressCircle: {
    width: theme.size[SIZES[size].ring],
    height: theme.size[SIZES[size].ring],
    borderRadius: theme.borders.radius.full,
    borderWidth: theme.borders.width.thicker,
    borderColor: theme.colors.border.primaryAlpha,
    borderTopColor: theme.colors.border.active,
  },
  iconCenter: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { ...theme.text.label[size].book, marginTop: theme.size[300], color: theme.colors.content.primary },
}))
