import type { Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { formatWithMask } from 'react-native-mask-input'
import { createUseStyles } from '../../runtime/createUseStyles'
import { useTheme } from '../../runtime/useTheme'

type Props = TextInputProps & {
  /** A pattern such as "999-9999": 9 takes a digit, any other character is inserted where it stands. */
  mask?: string
  disabled?: boolean
  ref?: Ref<TextInput>
}

function applyMask(text: string, pattern: string): string {
  const mask = Array.from(pattern, (character) => (character === '9' ? /\d/ : character))
  // A text pasted from a Japanese page can hold wide digits.
  return formatWithMask({ text: text.normalize('NFKC'), mask }).masked
}

/** The bare input inside a text field or a search bar. */
export function FieldInput({
  mask,
  disabled = false,
  // A mask rewrites the text while it is typed, which would break a Japanese composition. This keyboard has none.
  keyboardType = mask ? 'number-pad' : undefined,
  onChangeText,
  style,
  ...input
}: Props) {
  const { content } = useTheme().colors
  const styles = useStyles()

  return (
    <TextInput
      {...input}
      keyboardType={keyboardType}
      readOnly={disabled}
      editable={!disabled}
      placeholderTextColor={disabled ? content.disabled : content.tertiary}
      onChangeText={(text) => onChangeText?.(mask ? applyMask(text, mask) : text)}
      style={[styles.input, style, disabled && styles.disabled]}
    />
  )
}

const useStyles = createUseStyles(({ colors }) => ({
  // The box around the input shows the focus; a browser would add a ring of its own.
  input: { paddingVertical: 0, outlineStyle: 'solid', outlineWidth: 0 },
  disabled: { color: colors.content.disabled },
}))
