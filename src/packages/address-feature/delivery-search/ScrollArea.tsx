import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native'

/** As high as its content, and scrolls only when the scene has less room. A tap counts while the keyboard is up. */
export function ScrollArea({ style, ...props }: ScrollViewProps) {
  return <ScrollView keyboardShouldPersistTaps="handled" {...props} style={[styles.area, style]} />
}

const styles = StyleSheet.create({ area: { flexGrow: 0, flexShrink: 1 } })
