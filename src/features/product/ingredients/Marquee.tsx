/*
 * Measures the frame and its content separately and starts an endless loop only when the content
 * is wider. Both widths arrive through layout callbacks, and a change in their difference restarts
 * the loop with the new distance.
 */
import { useEffect, useState, type ReactNode } from 'react'
import { Animated, Easing, ScrollView, StyleSheet } from 'react-native'
import { HAS_NATIVE_DRIVER } from '#/platform/animation'

const POINTS_PER_SECOND = 50
const PAUSE_MS = 1000

/** One line that travels back and forth when it does not fit. */
export function Marquee({ children, testID }: { children: ReactNode; testID: string }) {
  const [offset] = useState(() => new Animated.Value(0))
  const [frameWidth, setFrameWidth] = useState(0)
  const [contentWidth, setContentWidth] = useState(0)
  // Stays 0 until the frame has been measured. Content of 180.6 in a frame of 150 gives 30;
  // rounding down keeps a fraction of a point from starting the motion.
  const overflow = frameWidth > 0 ? Math.floor(contentWidth - frameWidth) : 0

  useEffect(() => {
    if (overflow <= 0) return undefined
    // An overflow of 100 takes 100 / 50 * 1000 = 2000 ms each way, after a pause of one second at
    // either end. As it never ends, the loop must not count as an interaction, or work waiting for
    // interactions to finish would be held up.
    const travel = (toValue: number) =>
      Animated.timing(offset, {
        toValue,
        delay: PAUSE_MS,
        duration: (overflow / POINTS_PER_SECOND) * 1000,
        easing: Easing.linear,
        isInteraction: false,
        useNativeDriver: HAS_NATIVE_DRIVER,
      })
    const loop = Animated.loop(Animated.sequence([travel(-overflow), travel(0)]))
    loop.start()
    return () => {
      loop.stop()
      // Text that fits after a change would otherwise stay shifted to the left.
      offset.setValue(0)
    }
  }, [offset, overflow])

  // Only a scroll view lets its content be wider than itself.
  return (
    <ScrollView
      testID={testID}
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setFrameWidth(nativeEvent.layout.width)}
      onContentSizeChange={setContentWidth}
      style={styles.frame}
    >
      <Animated.View style={{ transform: [{ translateX: offset }] }}>{children}</Animated.View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({ frame: { flex: 1 } })
