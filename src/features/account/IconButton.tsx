/*
 * Draws an icon in a touchable that screen readers announce as a button. The label is required
 * because the button holds no text of its own. containerStyle shapes the touchable, style the view
 * around the icon, and crossClose is the default icon.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { Touchable } from '#/components/buttons/Touchable'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import type { SvgIconName } from '#/components/icons/svgIcons'

type Props = {
  testID: string
  accessibilityLabel: string
  onPress: () => void
  icon?: SvgIconName
  containerStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
}

export function IconButton({
  testID,
  accessibilityLabel,
  onPress,
  icon = 'crossClose',
  containerStyle,
  style,
}: Props) {
  return (
    <Touchable
      testID={testID}
      role="button"
      aria-label={accessibilityLabel}
      style={containerStyle}
      onPress={onPress}
    >
      <View style={style}>
        <StaticSvgIcon name={icon} />
      </View>
    </Touchable>
  )
}
