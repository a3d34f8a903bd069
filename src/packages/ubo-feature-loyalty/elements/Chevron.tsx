/*
 * Draws an arrow that points down while `expanded` and turns a quarter to point right when
 * collapsed.
 */
import { Animated } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { useGlidingValue } from './useGlidingValue'

const TURN_MS = 250

export function Chevron({ expanded }: { expanded: boolean }) {
  // The first render sits at its final angle. Later changes glide between 0 (-90deg) and 1 (0deg).
  const rotate = useGlidingValue(expanded ? 1 : 0, TURN_MS).interpolate({
    inputRange: [0, 1],
    outputRange: ['-90deg', '0deg'],
  })

  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Svg width={14} height={16} viewBox="0 0 14 16">
        <Path d="M1.5 5.5 7 11l5.5-5.5" fill="none" stroke="black" strokeOpacity={0.25} strokeWidth={2} />
      </Svg>
    </Animated.View>
  )
}
