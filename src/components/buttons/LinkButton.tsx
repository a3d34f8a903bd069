/*
 * Draws a text link in the theme's hyperlink colour, with an optional icon before it. A press
 * calls `onPress` without the event, or does nothing if there is no handler.
 */
import type { ReactNode } from 'react'
import { Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'
import { createUseThemedStyles } from '#/theme/createUseThemedStyles'
import { textStyle } from '#/theme/typography'
import { suffixedId } from '../testIds'
import { Touchable } from './Touchable'

type Props = {
  title: string
  onPress?: () => void
  icon?: ReactNode
  titleStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function LinkButton({ title, onPress, icon, titleStyle, style, testID }: Props) {
  const styles = useStyles()

  return (
    <Touchable testID={testID} role="button" onPress={() => onPress?.()} style={[styles.container, style]}>
      {icon}
      <Text testID={suffixedId(testID, '.title')} style={[styles.textContainer, titleStyle]}>
        {title}
      </Text>
    </Touchable>
  )
}

/**
 * The full width makes the whole line pressable, not just the words. `flexShrink` lets a long
 * title wrap beside the icon instead of running past the edge.
 */
const useStyles = createUseThemedStyles(({ colours }) => ({
  container: { alignItems: 'center', flexDirection: 'row', padding: 5, width: '100%' },
  textContainer: { ...textStyle(15, '700').text, color: colours.hyperlink, flexShrink: 1, marginLeft: 5 },
}))
