/*
 * Wraps a text input in a padded, rounded field with a leading icon and a clear button. The text
 * belongs to the caller: typing and clearing both report through `onChangeText`, and the clear
 * button depends on the `value` that is passed in. Remaining props, `ref` among them, go on to the
 * inner `TextInput`.
 */
import type { ReactNode, Ref } from 'react'
import {
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { ClearButton } from '../buttons/ClearButton'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import { suffixedId } from '../testIds'

type Props = Omit<TextInputProps, 'style'> & {
  /** Called after the clear button has reported the empty text. */
  onClear?: () => void
  /**
   * Only null or undefined brings the default icon; `false` leaves the place empty.
   */
  searchIcon?: ReactNode
  containerStyle?: StyleProp<ViewStyle>
  inputContainerStyle?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
  ref?: Ref<TextInput>
}

export function SearchBar({
  onClear,
  searchIcon,
  containerStyle,
  inputContainerStyle,
  inputStyle,
  ...input
}: Props) {
  const { colours } = useVantarosTheme()
  const styles = useStyles()

  // Clearing goes through the same callback as typing, so a caller that only handles
  // `onChangeText` still gets the empty text.
  function clear() {
    input.onChangeText?.('')
    onClear?.()
  }

  // The role, label, placeholder colour and return key come before the spread, so a caller can
  // replace them. The clear button needs a non-empty `value`; with `defaultValue` alone it does
  // not appear.
  return (
    <View style={[styles.container, containerStyle]}>
      <View style={[styles.field, inputContainerStyle]}>
        {searchIcon ?? <StaticSvgIcon name="searchResultIcon" fill={colours.inputIconColor} isUnstyled />}
        <TextInput
          role="searchbox"
          aria-label={input.placeholder}
          placeholderTextColor={colours.placeholderText}
          returnKeyType="search"
          {...input}
          style={[styles.input, inputStyle]}
        />
        {Boolean(input.value) && <ClearButton testID={suffixedId(input.testID, '.clear')} onClick={clear} />}
      </View>
    </View>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes, spacing, borderRadius }) => ({
  container: { padding: spacing.medium },
  field: {
    alignItems: 'center',
    backgroundColor: colours.inputBackground,
    borderRadius,
    flexDirection: 'row',
    paddingLeft: spacing.large,
  },
  input: {
    ...textStyle(fontSizes.textInput).text,
    color: colours.black,
    flex: 1,
    marginLeft: spacing.small,
    minHeight: 44,
    minWidth: 0,
    paddingHorizontal: spacing.small,
  },
}))
