import { G, Path } from 'react-native-svg'
import { EMBLEM_SHAPES } from './emblemShapes'

const TOMATO = '#E21836'

/** The emblem in its colours, which read on light and dark grounds alike. */
export function Emblem() {
  return (
    <G>
      <Path d={EMBLEM_SHAPES.plate} fill={TOMATO} />
      <Path d={EMBLEM_SHAPES.crust} fill="#FFC95C" />
      <Path d={EMBLEM_SHAPES.slice} fill="#FFF6E0" />
      <Path d={EMBLEM_SHAPES.toppings} fill={TOMATO} />
    </G>
  )
}
