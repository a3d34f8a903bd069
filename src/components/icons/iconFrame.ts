/*
 * Supplies the style that centres an icon in the room it gets.
 */
import { StyleSheet } from 'react-native'

const styles = StyleSheet.create({
  centred: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  padded: { padding: 5 },
})

/**
 * Padding applies when the argument is omitted; React Native skips a false entry.
 */
export const iconFrame = (includePadding = true) => [styles.centred, includePadding && styles.padded]
