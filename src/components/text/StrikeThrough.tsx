/*
 * Draws its text with a line through it. The text is a node, so it may hold nested pieces.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'

export function StrikeThrough({ text, testID }: { text: ReactNode; testID?: string }) {
  return (
    <Text testID={testID} style={styles.struck}>
      {text}
    </Text>
  )
}

const styles = StyleSheet.create({ struck: { textDecorationLine: 'line-through' } })
