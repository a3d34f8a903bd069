/*
 * Draws one row with a text at each side. Everything but the two texts travels as one `look` to
 * `useStyles`, which looks up weight, colours and spacing in `TYPES` and `SIZES`.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'

/**
 * `left` and `right` are keys of the theme's content colours; `primaryAlt` differs from `primary`
 * only in the right one.
 */
const TYPES = {
  primary: { weight: 'book', left: 'secondary', right: 'secondary' },
  primaryAlt: { weight: 'book', left: 'secondary', right: 'primary' },
  demi: { weight: 'demi', left: 'primary', right: 'primary' },
  accent: { weight: 'book', left: 'brand', right: 'brand' },
} as const

const SIZES = { lg: { text: 'md', padding: 100 }, sm: { text: 'sm', padding: 50 } } as const

export type RowTexts = { leftString: string; rightString: string }
export type RowLook = {
  size: keyof typeof SIZES
  type?: keyof typeof TYPES
  filled?: boolean
  padding?: boolean
}

export function TableRow({ leftString, rightString, ...look }: RowTexts & RowLook) {
  const styles = useStyles(look)
  return (
    <View style={styles.row}>
      <Text style={styles.left}>{leftString}</Text>
      <Text style={styles.right}>{rightString}</Text>
    </View>
  )
}

const useStyles = createUseStyles(({ colors, size, text }, look: RowLook) => {
  // A row without a `type` is drawn as `primary`.
  const { weight, left, right } = TYPES[look.type ?? 'primary']
  const metrics = SIZES[look.size]
  const label = text.label[metrics.text][weight]
  // An unfilled row still paints the primary surface colour instead of staying transparent. The
  // right text grows into the space that is left and aligns to the far edge; `flexWrap` lets it
  // drop to a line of its own when the left text leaves no room.
  return {
    row: {
      width: '100%',
      minHeight: size[500],
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      gap: size[100],
      paddingVertical: size[metrics.padding],
      paddingHorizontal: look.padding ? size[200] : 0,
      backgroundColor: look.filled ? colors.fill.secondary : colors.surface.primary,
    },
    left: { ...label, color: colors.content[left] },
    right: { ...label, color: colors.content[right], flexGrow: 1, flexBasis: 1, textAlign: 'right' },
  }
})
