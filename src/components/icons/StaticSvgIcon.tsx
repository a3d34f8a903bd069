import { View } from 'react-native'
import { colours } from '#/theme/colours'
import type { DrawingProps } from './drawings/Drawing'
import { iconFrame } from './iconFrame'
import { svgIcons, type SvgIconName } from './svgIcons'

type Props = DrawingProps & {
  name: SvgIconName
  selected?: boolean
  includePadding?: boolean
  /** Draws the bare icon with all that is passed. Otherwise it is centred in all the room it can get. */
  isUnstyled?: boolean
}

export function StaticSvgIcon({ name, selected, includePadding, isUnstyled, ...drawing }: Props) {
  const Icon = svgIcons[name]
  const fill = selected ? colours.activeColor : drawing.fill

  return (
    <View testID={`svg-icon-${name}`} style={!isUnstyled && iconFrame(includePadding)}>
      {isUnstyled ? (
        <Icon {...drawing} fill={drawing.fill ?? fill} />
      ) : (
        <Icon fill={fill} width={drawing.width} height={drawing.height} />
      )}
    </View>
  )
}
