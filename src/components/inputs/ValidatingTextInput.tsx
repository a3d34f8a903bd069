/*
 * Draws a text input that checks its text on every render and holds back the invalid look until
 * there is reason to show it. The text comes from the caller's `value` if that prop is present,
 * otherwise from local state. Typing and leaving the field are recorded here and then passed on to
 * the caller's own handlers.
 */
import { useState, type Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { useVantarosTheme } from '#/theme/useVantarosTheme'

type Props = TextInputProps & {
  required?: boolean
  validate?: (text: string) => boolean
  ref?: Ref<TextInput>
}

/** A single-line field that looks invalid once it has been used, or filled in advance, with a text that fails. */
export function ValidatingTextInput({ required = false, validate, style, ...input }: Props) {
  const { colours } = useVantarosTheme()
  const styles = useStyles()
  const [typed, setTyped] = useState<string>()
  const [wasLeft, setWasLeft] = useState(false)

  // A form may pass an undefined value for an empty field; the field stays controlled all the same.
  const text = 'value' in input ? (input.value ?? '') : (typed ?? input.defaultValue ?? '')
  // A required field fails on spaces alone, but `validate` receives the text untrimmed. It is also
  // asked about an empty text when the field is optional, so it must accept '' there.
  const passes = (!required || text.trim() !== '') && (validate?.(text) ?? true)
  // An untouched, empty, required field fails yet looks normal; after a blur it looks invalid. A
  // failing text supplied in advance is marked on the first render, because it is not empty.
  const isInvalid = !passes && (wasLeft || typed !== undefined || text !== '')

  return (
    <TextInput
      aria-label={input.placeholder}
      aria-invalid={isInvalid}
      aria-required={required}
      placeholderTextColor={colours.placeholderText}
      {...input}
      defaultValue={undefined}
      value={text}
      onChangeText={(next) => {
        // This is stored even when the caller controls the value, since a defined `typed` also
        // marks the field as used.
        setTyped(next)
        input.onChangeText?.(next)
      }}
      onBlur={(event) => {
        setWasLeft(true)
        input.onBlur?.(event)
      }}
      style={[styles.input, input.editable === false && styles.locked, style, isInvalid && styles.invalid]}
    />
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing }) => ({
  input: {
    ...textStyle(fontSizes.textInput).text,
    backgroundColor: colours.inputBackground,
    borderBottomColor: colours.sectionBorder,
    borderBottomWidth: 1,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    color: colours.black,
    minHeight: 44,
    minWidth: 0,
    paddingHorizontal: spacing.large,
  },
  locked: { borderBottomColor: colours.transaparent, color: colours.darkGrey },
  invalid: { backgroundColor: colours.defaultErrorBackground, borderBottomColor: colours.defaultError },
}))
