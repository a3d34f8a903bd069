/*
 * Keeps the folded state and the chevron's turn in step; user presses and outside requests both go
 * through `toggle`.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Animated, Easing, LayoutAnimation } from 'react-native'
import { HAS_NATIVE_DRIVER } from '#/platform/animation'

const DURATION_MS = 50

/** A card's folded state. After the first draw, a change of `startCollapsed` asks it to fold or unfold. */
export function useFolding(startCollapsed: boolean, onToggle?: (expanded: boolean) => void) {
  const [expanded, setExpanded] = useState(!startCollapsed)
  // Created once and kept across redraws: 0 is folded, 1 unfolded.
  const [turn] = useState(() => new Animated.Value(startCollapsed ? 0 : 1))

  function toggle() {
    // Layout animation applies to the next layout change, so it must be configured before
    // `setExpanded`.
    onToggle?.(!expanded)
    LayoutAnimation.configureNext({ ...LayoutAnimation.Presets.easeInEaseOut, duration: DURATION_MS })
    Animated.timing(turn, {
      toValue: expanded ? 0 : 1,
      duration: DURATION_MS,
      easing: Easing.linear,
      useNativeDriver: HAS_NATIVE_DRIVER,
    }).start()
    setExpanded(!expanded)
  }

  const lastRequest = useRef(startCollapsed)
  const follow = useEffectEvent((collapse: boolean) => {
    // Equal values mean disagreement: asked to collapse (true) while expanded (true).
    if (collapse === expanded) toggle()
  })
  useEffect(() => {
    if (lastRequest.current !== startCollapsed) follow(startCollapsed)
    lastRequest.current = startCollapsed
  }, [startCollapsed])

  return {
    expanded,
    toggle,
    rotate: turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '90deg'] }),
  }
}
