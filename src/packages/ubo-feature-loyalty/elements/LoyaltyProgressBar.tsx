/*
 * Shows how far an amount has come towards a goal as a bar that fills smoothly, and reports the
 * same progress to screen readers in whole numbers.
 */
import clamp from 'lodash/clamp'
import { Animated, View } from 'react-native'
import { createUseLoyaltyStyles } from '../theme/createUseLoyaltyStyles'
import { useGlidingValue } from './useGlidingValue'

const FILL_MS = 1000

type Props = { max: number; value: number; label: string }

export function LoyaltyProgressBar({ max, value, label }: Props) {
  const styles = useStyles()
  // Clamping keeps the fill inside the track: a value of 15 with a max of 12 counts as 12, and a
  // negative one as 0.
  const reached = clamp(value, 0, max)
  // With nothing to reach, the goal is met.
  const share = max > 0 ? reached / max : 1
  const width = useGlidingValue(share, FILL_MS).interpolate({
    inputRange: [0, 1],
    outputRange: ['0%', '100%'],
  })

  // Rounding must not announce a goal as met too early. With a max of 12.5 and a value of 12.3,
  // the reader gets 12 of 13; at 12.5 it gets 13 of 13.
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      // Phones take whole numbers only here, and the value is an amount of money.
      aria-valuemin={0}
      aria-valuemax={Math.ceil(max)}
      aria-valuenow={reached < max ? Math.floor(reached) : Math.ceil(max)}
      style={styles.track}
    >
      <Animated.View testID="loyalty.progress.fill" style={[styles.fill, { width }]} />
    </View>
  )
}

const useStyles = createUseLoyaltyStyles(({ colors }) => ({
  track: { backgroundColor: colors.lighterGray.background, borderRadius: 5, height: 10 },
  fill: { backgroundColor: colors.primary.foreground, borderRadius: 5, height: '100%' },
}))
