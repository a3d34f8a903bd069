/*
 * Draws a yes or no button in the theme's colours for that answer. The text and the action come
 * from the caller, whose styles are placed last and so win over the ones here.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StandardText } from '#/components/text/StandardText'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'

type Props = {
  /**
   * Sets the colours and the test id, such as 'yes-button', which sits on the label and not on the
   * touchable around it.
   */
  answer: 'yes' | 'no'
  text: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
}

/** The soft buttons of the banner and the floating tile. */
export function AnswerButton({ answer, text, onPress, style, labelStyle }: Props) {
  const styles = useStyles({ isYes: answer === 'yes' })

  // The arrow function keeps the press event from reaching onPress. The touch area reaches 4
  // beyond each edge.
  return (
    <Touchable
      role="button"
      aria-label={text}
      hitSlop={4}
      onPress={() => onPress()}
      style={[styles.button, style]}
    >
      <StandardText
        testID={`${answer}-button`}
        text={text}
        weight="bold"
        style={[styles.label, labelStyle]}
      />
    </Touchable>
  )
}

const useStyles = createUseThemedStyles(({ colours, fontSizes }, { isYes }: { isYes: boolean }) => ({
  button: {
    backgroundColor: isYes ? colours.actionStandardBackground : colours.blueGrayBackground,
    borderRadius: 8,
    paddingVertical: 6,
  },
  label: {
    color: isYes ? colours.actionStandard : colours.inactiveColor,
    fontSize: fontSizes.button,
    textAlign: 'center',
  },
}))
