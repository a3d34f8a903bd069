import { useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'

/** An animated value that starts at `target` and glides to each later one. It may drive a layout property. */
export function useGlidingValue(target: number, duration: number) {
  const [value] = useState(() => new Animated.Value(target))
  const lastTarget = useRef(target)

  useEffect(() => {
    if (lastTarget.current === target) return
    lastTarget.current = target
    Animated.timing(value, { toValue: target, duration, useNativeDriver: false }).start()
  }, [value, target, duration])

  return value
}
