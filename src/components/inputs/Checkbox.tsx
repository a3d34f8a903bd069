/*
 * Draws a round toggle whose state belongs entirely to the caller: a press only calls `onSelect`,
 * and the look changes once `selected` comes back changed. It is announced as a radio button with
 * `selected` as its checked state.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useVantarosTheme } from '#/theme/useVantarosTheme'
import { Touchable } from '../buttons/Touchable'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'

type Props = {
  selected: boolean
  onSelect?: () => void
  color?: string
  style?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  /** What it chooses, where only its surroundings show that. Spoken after the label. */
  about?: string
  testID?: string
}

export function Checkbox({
  selected,
  onSelect,
  color,
  style,
  accessibilityLabel = 'offer item checkbox',
  about,
  testID,
}: Props) {
  const { colours } = useVantarosTheme()
  // An explicit `color` wins over the theme. The ring's border uses it in both states, its
  // background only when selected.
  const fill = color ?? colours.activeColor

  return (
    <Touchable
      testID={testID}
      role="radio"
      aria-label={accessibilityLabel}
      accessibilityValue={{ text: about }}
      aria-checked={selected}
      hitSlop={9}
      onPress={() => onSelect?.()}
      style={[styles.ring, { borderColor: fill }, selected && { backgroundColor: fill }, style]}
    >
      {selected && (
        <View testID="checkbox-selected">
          <StaticSvgIcon name="checkmark" fill={fill} isUnstyled />
        </View>
      )}
    </Touchable>
  )
}

/**
 * A radius of 13 is half of the 26 side, which makes the square a circle. With `hitSlop` 9 on both
 * sides the pressable area is 26 + 9 + 9 = 44.
 */
const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    borderRadius: 13,
    borderWidth: 2,
    height: 26,
    justifyContent: 'center',
    width: 26,
  },
})
