/*
 * Stacks up to three lines of text for a list row: a label, a text and a support text. The props
 * that affect looks go to `useStyles`, which picks typefaces and colours from the theme. The label
 * is drawn even when it is missing, while an empty `text` or `supportText` leaves no element and
 * so no margin.
 */
import { Text, View } from 'react-native'
import { createUseStyles } from '../../runtime/createUseStyles'
import type { ContentColor } from '../../theme/colors'
import type { Theme } from '../../theme/theme'

type Look = {
  labelSize?: keyof Theme['text']['label']
  labelWeight?: 'default' | 'strong'
  supportTextColor?: ContentColor
  disabled?: boolean
}

export type ListItemTextsProps = Look & { label?: string; text?: string; supportText?: string }

export function ListItemTexts({
  label,
  text,
  supportText,
  labelSize,
  labelWeight,
  supportTextColor,
  disabled,
}: ListItemTextsProps) {
  const styles = useStyles({ labelSize, labelWeight, supportTextColor, disabled })
  return (
    <View style={styles.column}>
      <Text style={styles.label}>{label}</Text>
      {!!text && <Text style={styles.text}>{text}</Text>}
      {!!supportText && <Text style={styles.supportText}>{supportText}</Text>}
    </View>
  )
}

const useStyles = createUseStyles(({ colors, size, text }, look: Look) => {
  // `labelSize` indexes `text.heading` for a strong label and `text.label` otherwise, so a size
  // must exist in both scales.
  const { labelSize = 'md', labelWeight, supportTextColor = 'info', disabled } = look
  return {
    column: { flex: 1, paddingVertical: size[400] },
    label: {
      ...(labelWeight === 'strong' ? text.heading[labelSize].bold : text.label[labelSize].demi),
      color: colors.content[disabled ? 'disabled' : 'primary'],
    },
    text: {
      ...text.label.sm.book,
      marginTop: size[100],
      color: colors.content[disabled ? 'disabled' : 'secondary'],
    },
    // Not greyed with the rest: it is often what says why the row is disabled.
    supportText: { ...text.label.sm.demi, marginTop: size[100], color: colors.content[supportTextColor] },
  }
})
