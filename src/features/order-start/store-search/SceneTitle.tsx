/*
 * Draws a screen's title as one bold text, red unless the caller passes another colour.
 */
import type { StyleProp, TextStyle } from 'react-native'
import { prefixedId } from '#/components/testIds'
import { StandardText } from '#/components/text/StandardText'
import { useThemeParams } from '#/theme/useThemeParams'

type Props = { title: string; testID?: string; color?: string; textStyle?: StyleProp<TextStyle> }

/** @public */
export function SceneTitle({ title, testID, color = '#e21e3d', textStyle }: Props) {
  const { largeFonts } = useThemeParams()
  // textStyle stands after the colour in the style array, so a colour inside it wins over the
  // color prop.
  return (
    <StandardText
      text={title}
      fontSize={largeFonts ? 22 : 34}
      weight="bold"
      style={[{ color }, textStyle]}
      testID={prefixedId('scene-title.', testID)}
    />
  )
}
