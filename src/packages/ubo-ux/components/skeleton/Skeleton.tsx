/*
 * Sweeps a gradient across a clipped block in an endless loop. One animated value runs from 0 to
 * 1, and the measured width turns it into a horizontal shift, so the same loop serves a block of
 * any width.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { Animated, Easing, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { HAS_NATIVE_DRIVER } from '#/platform/animation'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTheme } from '../../runtime/useTheme'

type Props = { style: StyleProp<ViewStyle>; sweepMs?: number; testID?: string }

const SWEEP_MS = 2000

/** A shimmering block that stands where content is loading. Its size and shape come from `style`. */
export function Skeleton({ style, sweepMs = SWEEP_MS, testID }: Props) {
  const { surface } = useTheme().colors
  const styles = useStyles()
  const [width, setWidth] = useState(0)
  // The lazy initialiser creates the value once; a new one on each render would restart the effect
  // below.
  const [progress] = useState(() => new Animated.Value(0))

  // The cleanup stops the loop on unmount, and also before a new one starts when `sweepMs`
  // changes. With `isInteraction` off, the endless loop doesn't hold back work queued in
  // `InteractionManager`.
  useEffect(() => {
    const sweep = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: sweepMs,
        easing: Easing.linear,
        useNativeDriver: HAS_NATIVE_DRIVER,
        isInteraction: false,
      }),
    )
    sweep.start()
    return () => sweep.stop()
  }, [progress, sweepMs])

  // At a width of 200 the gradient starts at -200, just outside the left edge, covers the block at
  // progress 0.5 and ends at 200. Before the first layout the width is 0, so nothing moves.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, width] })

  return (
    <View
      testID={testID}
      style={[styles.block, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
        <LinearGradient
          colors={[surface.tertiary, surface.secondary, surface.tertiary]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
    </View>
  )
}

/**
 * The background matches both ends of the gradient, so the sweep shows no hard edge.
 */
const useStyles = createUseStyles(({ colors }) => ({
  block: { backgroundColor: colors.surface.tertiary, overflow: 'hidden' },
}))
