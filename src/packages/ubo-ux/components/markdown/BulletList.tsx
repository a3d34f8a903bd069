import type { ReactNode } from 'react'
import { useWindowDimensions, View, type TextStyle, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'

type Props = { items: ReactNode[]; markerStyle?: ViewStyle; textStyle?: TextStyle }

/** Draws its bullets as discs: the bullet character of our text face is a speck. */
export function BulletList({ items, markerStyle, textStyle }: Props) {
  const { fontScale } = useWindowDimensions()
  const styles = useStyles({ color: textStyle?.color, lineHeight: textStyle?.lineHeight, fontScale })

  return (
    <View role="list" style={styles.list}>
      {items.map((item, position) => (
        <View key={position} role="listitem" style={styles.item}>
          <View style={[styles.marker, markerStyle]}>
            <View style={styles.disc} />
          </View>
          {item}
        </View>
      ))}
    </View>
  )
}

type Line = Pick<TextStyle, 'color' | 'lineHeight'> & { fontScale: number }

const useStyles = createUseStyles(({ borders, colors, size, text }, line: Line) => {
  const { color = colors.content.primary, lineHeight = text.body.md.book.lineHeight, fontScale } = line
  const diameter = size[150] * fontScale
  return {
    list: { gap: size[100] },
    item: { flexDirection: 'row' },
    // As tall as the first line, so that the disc sits at its middle.
    marker: { height: lineHeight * fontScale, justifyContent: 'center', paddingHorizontal: size[200] },
    disc: { width: diameter, height: diameter, borderRadius: borders.radius.full, backgroundColor: color },
  }
})
