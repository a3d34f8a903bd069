import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import { HAS_NATIVE_DRIVER } from '#/platform/animation'

const HIDDEN_OFFSET = 500
const LEAVING_OFFSET = 50

/** For a view that springs up from below once it is shown, and sinks and fades when it leaves. */
export function useRiseAndLeave(leaveMs: number, isShown = true) {
  const [translateY] = useState(() => new Animated.Value(HIDDEN_OFFSET))
  const [opacity] = useState(() => new Animated.Value(1))

  useEffect(() => {
    if (!isShown) return undefined
    const rise = Animated.spring(translateY, { toValue: 0, friction: 5, useNativeDriver: HAS_NATIVE_DRIVER })
    rise.start()
    return () => rise.stop()
  }, [isShown, translateY])

  /** A second call takes over from the first, so only one of them calls back. */
  function leave(onLeft: () => void) {
    const timing = { duration: leaveMs, useNativeDriver: HAS_NATIVE_DRIVER }
    Animated.parallel([
      Animated.timing(translateY, { ...timing, toValue: LEAVING_OFFSET }),
      Animated.timing(opacity, { ...timing, toValue: 0 }),
    ]).start(({ finished }) => finished && onLeft())
  }

  return { motion: { opacity, transform: [{ translateY }] }, leave }
}
