/*
 * Shows one bitmap from pngIcons, looked up by name, inside the shared icon frame, which pads
 * unless includePadding is false.
 */
import { Image, View } from 'react-native'
import { iconFrame } from './iconFrame'
import { pngIcons } from './pngIcons'

type Props = { name: keyof typeof pngIcons; includePadding?: boolean }

export function StaticPNGVantarosIcon({ name, includePadding }: Props) {
  return (
    <View style={iconFrame(includePadding)}>
      <Image source={pngIcons[name].image} alt="" />
    </View>
  )
}
