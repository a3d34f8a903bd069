/*
 * Paints the delivery pin from shared shape data, back to front; teardrop and house have one
 * colour, so the disc between them makes the house visible.
 */
import Svg, { Circle, Ellipse, Path } from 'react-native-svg'
import { DELIVERY_PIN } from './deliveryPinShape'

type Props = { width: number; height: number }

export function DeliveryLocationPin({ width, height }: Props) {
  return (
    <Svg width={width} height={height} viewBox={DELIVERY_PIN.viewBox}>
      <Ellipse {...DELIVERY_PIN.shadow} />
      <Path d={DELIVERY_PIN.teardrop} fill={DELIVERY_PIN.colour} />
      <Circle {...DELIVERY_PIN.disc} />
      <Path d={DELIVERY_PIN.house} fill={DELIVERY_PIN.colour} />
    </Svg>
  )
}
