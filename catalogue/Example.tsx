/*
 * Puts a small heading above the variants that a section wants to show together, so that sections
 * share one look.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'

type Props = { title: string; row?: boolean; children: ReactNode }

/** A captioned group of variants, stacked or in a wrapping row. */
export function Example({ title, row = false, children }: Props) {
  // The row style is laid over `variants`, so its gap of 12 holds in both directions.
  return (
    <View style={styles.example}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={[styles.variants, row && styles.row]}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  example: { gap: 8 },
  title: { color: '#5c5c5c', fontSize: 12, fontWeight: '600', textTransform: 'uppercase' },
  variants: { gap: 12 },
  row: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap' },
})
