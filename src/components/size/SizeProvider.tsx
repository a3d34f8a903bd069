/*
 * Measures the area it fills and passes the size down through context. Its children are drawn
 * before the first layout event, so they must cope with a change of size.
 */
import { useState, type PropsWithChildren } from 'react'
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native'
import { SizeContext, type Size } from './SizeContext'

/** Fills its parent and tells its children how much room that is. */
export function SizeProvider({ children }: PropsWithChildren) {
  // Undefined until the first layout, which makes `useSize` fall back to the window; a zero size
  // here would be taken as real.
  const [size, setSize] = useState<Size>()

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setSize({ width: layout.width, innerHeight: layout.height })

  return (
    <View onLayout={measure} style={styles.area}>
      <SizeContext value={size}>{children}</SizeContext>
    </View>
  )
}

const styles = StyleSheet.create({ area: { flex: 1 } })
