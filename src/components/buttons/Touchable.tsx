import { Pressable, StyleSheet, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'

/** A pressable that dims under the finger. Unlike the runtime's own, it passes `role` on to phones. */
export function Touchable({
  style,
  ...pressable
}: Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> }) {
  return <Pressable {...pressable} style={({ pressed }) => [style, pressed && styles.pressed]} />
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } })
