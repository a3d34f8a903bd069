/*
 * Draws a tall button as a row of icon, title and chevron on a coloured ground. The outer touch
 * area sets the height and the views inside stretch to fill it, so the height has to be changed
 * there. Colours come from the caller, sizes from the theme's font settings.
 */
import type { ReactNode } from 'react'
import { Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { clampFontScale } from '#/theme/useThemeParams'
import { StaticSvgIcon } from '../icons/StaticSvgIcon'
import { suffixedId } from '../testIds'
import { Touchable } from './Touchable'

type Props = {
  title: string
  onPress?: () => void
  icon?: ReactNode
  /**
   * Moves only the icon, for artwork that doesn't look centred beside the title.
   */
  iconTopMargin?: number
  /**
   * Without it the button has no fill of its own. The chevron is white whatever this and `color`
   * are, so the ground must be dark enough to show it.
   */
  backgroundColor?: string
  color?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A large coloured button that leads to another screen. */
export function DetailButton({
  title,
  onPress,
  icon,
  iconTopMargin,
  backgroundColor,
  color,
  style,
  testID,
}: Props) {
  const styles = useStyles()

  return (
    <Touchable
      testID={suffixedId(testID, '.touch')}
      role="button"
      onPress={() => onPress?.()}
      style={[styles.touchableOuter, style]}
    >
      <View style={[styles.buttonOuter, { backgroundColor }]}>
        <View style={styles.buttonInner}>
          <View style={[styles.icon, { marginTop: iconTopMargin }]}>{icon}</View>
          <View testID={testID} style={styles.textContainer}>
            <Text
              testID={suffixedId(testID, '.title')}
              accessibilityLabel={title}
              style={[styles.titleText, { color }]}
            >
              {title}
            </Text>
          </View>
          <View style={styles.chevronHolder}>
            <StaticSvgIcon name="chevron" fill="white" opacity={1} isUnstyled />
          </View>
        </View>
      </View>
    </Touchable>
  )
}

/**
 * With large fonts the height follows the text: a clamped scale of 1.5 gives 60 * 1.5 = 90 instead
 * of 80, and the title starts from 18 rather than 22. Icon, text and chevron share the width as
 * 0.12 : 1 : 0.1. The icon's box is drawn even when empty, so titles line up between buttons with
 * and without one.
 */
const useStyles = createUseThemedStyles(({ borderRadius }, _props, { largeFonts, fontScale }) => ({
  touchableOuter: { height: largeFonts ? 60 * clampFontScale(fontScale) : 80 },
  buttonOuter: { borderRadius, flex: 1, paddingVertical: 19 },
  buttonInner: { flex: 1, flexDirection: 'row' },
  icon: { flex: 0.12, padding: 5, paddingLeft: 21, paddingRight: 15 },
  textContainer: { flex: 1, justifyContent: 'center' },
  titleText: textStyle(largeFonts ? 18 : 22, '600').text,
  chevronHolder: { alignItems: 'center', flex: 0.1, justifyContent: 'center', paddingRight: 15 },
}))
