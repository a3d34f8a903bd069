import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { StaticSvgIcon } from '#/components/icons/StaticSvgIcon'
import { Touchable } from './Touchable'

const TOUCH_SIZE = 44

type Props = {
  label: string
  onPress: () => void
  icon?: 'crossClose' | 'crossCloseDark'
  /** The width and height that the layout gives it. A smaller button still takes touches over the full size. */
  size?: number
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function CloseButton({
  label,
  onPress,
  icon = 'crossClose',
  size = TOUCH_SIZE,
  style,
  testID,
}: Props) {
  return (
    <Touchable
      testID={testID}
      role="button"
      aria-label={label}
      hitSlop={(TOUCH_SIZE - size) / 2}
      onPress={() => onPress()}
      style={[styles.box, { height: size, width: size }, style]}
    >
      <StaticSvgIcon name={icon} isUnstyled />
    </Touchable>
  )
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } })
