/*
 * Draws a full-width horizontal rule or, given a label, two rules with the text between them.
 */
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import type { Borders } from '../../theme/borders'
import type { Colors } from '../../theme/colors'

type Rule = { size: keyof Borders['width']; color: keyof Colors['border'] }
type Props = Partial<Rule> & { label?: string; style?: StyleProp<ViewStyle> }

/**
 * A label turns the row into one accessible heading; without one, or with an empty one, the row
 * has the role 'none'.
 */
export function Divider({ size = 'thin', color = 'primary', label, style }: Props) {
  const styles = useStyles({ size, color })
  return (
    <View
      style={[styles.row, style]}
      accessible={!!label}
      role={label ? 'heading' : 'none'}
      aria-label={label || undefined}
    >
      <View style={styles.rule} />
      {!!label && (
        <>
          <Text style={styles.label}>{label}</Text>
          <View style={styles.rule} />
        </>
      )}
    </View>
  )
}

/**
 * Each rule is an empty view whose bottom border is the line. Two rules with `flex: 1` share the
 * remaining width equally, which centres the label, and `flexShrink` lets a long label wrap.
 */
const useStyles = createUseStyles(({ borders, colors, size, text }, rule: Rule) => ({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  rule: {
    flex: 1,
    borderBottomWidth: borders.width[rule.size],
    borderBottomColor: colors.border[rule.color],
  },
  label: {
    ...text.label.md.book,
    color: colors.content.secondary,
    marginHorizontal: size[200],
    flexShrink: 1,
    textAlign: 'center',
  },
}))
