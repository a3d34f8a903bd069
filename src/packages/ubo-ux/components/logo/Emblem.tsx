/*
 * Paints the emblem's four paths from back to front, plate first. It returns a bare group, so the
 * caller supplies the surrounding `Svg`.
 */
import { G, Path } from 'react-native-svg'
import { EMBLEM_COLOURS } from './emblemColours'
import { EMBLEM_SHAPES } from './emblemShapes'

export function Emblem() {
  return (
    <G>
      <Path d={EMBLEM_SHAPES.plate} fill={EMBLEM_COLOURS.plate} />
      <Path d={EMBLEM_SHAPES.crust} fill={EMBLEM_COLOURS.crust} />
      <Path d={EMBLEM_SHAPES.slice} fill={EMBLEM_COLOURS.slice} />
      <Path d={EMBLEM_SHAPES.toppings} fill={EMBLEM_COLOURS.toppings} />
    </G>
  )
}
