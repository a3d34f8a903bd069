/*
 * A themed button whose presses are debounced, with looks for the error and disabled states and a
 * spinner while loading. A press goes either straight to `onErrorPress` or through the timer to
 * `onPress`, while `lookFor` separately picks the colours from the same props. The look and the
 * ability to press are therefore independent of each other.
 */
import noop from 'lodash/noop'
import type { ReactNode } from 'react'
import {
  ActivityIndicator,
  StyleSheet,
  Text,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { useDebouncedCallback } from 'use-debounce'
import { buttonStyle } from '#/theme/buttonStyle'
import type { FontWeight } from '#/theme/typography'
import { useThemeParams } from '#/theme/useThemeParams'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { prefixedId } from '../testIds'
import { Touchable } from './Touchable'

type Props = {
  text?: string
  /** What the button is for, where only its surroundings show that. Spoken after the text. */
  about?: string
  onPress?: () => unknown
  /** A burst of presses acts once, this many milliseconds after the last. */
  debounce?: number
  disabled?: boolean
  /**
   * Lets presses through while the button keeps its disabled look.
   */
  allowDisabledPress?: boolean
  error?: boolean
  errorText?: string
  /**
   * Replaces `onPress` while `error` is set, and runs at once, without the debounce. Without it, a
   * press in the error state still goes to `onPress`.
   */
  onErrorPress?: () => void
  /**
   * Shows a spinner in place of the content and marks the button busy, but doesn't block presses.
   */
  loading?: boolean
  /**
   * Drawn instead of the label, so neither `text` nor `errorText` is visible then.
   */
  children?: ReactNode
  /**
   * Shrinks the label to fit one line, or two with large fonts.
   */
  scaleToFit?: boolean
  containerStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  textFontWeight?: FontWeight
  testID?: string
}

export function ActionButton(props: Props) {
  const {
    text,
    about,
    onPress = noop,
    debounce = 0,
    disabled,
    allowDisabledPress,
    error,
    errorText,
    onErrorPress,
  } = props
  const { loading, children, scaleToFit, containerStyle, textStyle, textFontWeight, testID } = props
  const theme = useVantarosTheme()
  const { largeFonts } = useThemeParams()
  // One timer for the life of the button: a redraw between two taps must not make them two presses.
  // A button that goes away with its screen has still been pressed.
  const pressSoon = useDebouncedCallback(onPress, debounce, { flushOnExit: true })

  const look = lookFor(buttonStyle(theme, textFontWeight), props)
  // Even with the default debounce of 0 the handler runs from a timer, after the press event has
  // ended. It gets no arguments.
  const handlePress = () => (error && onErrorPress ? onErrorPress() : void pressSoon())

  const label = (
    <Text
      testID={prefixedId('text', testID)}
      accessibilityLabel={text}
      adjustsFontSizeToFit={scaleToFit}
      allowFontScaling={!scaleToFit || largeFonts}
      numberOfLines={scaleToFit ? (largeFonts ? 2 : 1) : undefined}
      style={[look.text, textStyle, scaleToFit && styles.fitted]}
    >
      {error && errorText ? errorText : text}
    </Text>
  )

  return (
    <Touchable
      testID={prefixedId('touch', testID)}
      role="button"
      aria-label={text}
      accessibilityValue={{ text: about }}
      aria-busy={loading}
      disabled={disabled && !allowDisabledPress}
      onPress={handlePress}
      style={[look.container, containerStyle]}
    >
      {loading ? (
        <ActivityIndicator
          testID={prefixedId('spinner', testID)}
          aria-label="spinner"
          color={theme.colours.spinnerOnButton}
        />
      ) : (
        (children ?? label)
      )}
    </Touchable>
  )
}

/**
 * The order matters: a button with both an error and `disabled` set looks like an error.
 */
function lookFor(looks: ReturnType<typeof buttonStyle>, { error, disabled }: Props) {
  if (error) return { container: looks.errorContainer, text: looks.errorText }
  if (disabled) return { container: looks.disabledContainer, text: looks.disabledText }
  return { container: looks.container, text: looks.text }
}

/**
 * Takes the label out of the layout, so that its length can't stretch the button. It comes after
 * the caller's `textStyle` and so wins over a `position` there.
 */
const styles = StyleSheet.create({ fitted: { position: 'absolute' } })
