import { G, Path } from 'react-native-svg'

const BOX = { width: 226, height: 228 }
const TURNS = [30, 90, 150, 210, 270, 330]

const topping = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0Z`

// One slice with its tip at the origin and its crust at the top.
const WEDGE = 'M0-5L-44.3-81.8A93 93 0 0 1 44.3-81.8Z'
const CRUST = 'M-46.8-86.1L-53.3-97.4A111 111 0 0 1 53.3-97.4L46.8-86.1A98 98 0 0 0-46.8-86.1Z'
const SLICE = [WEDGE, topping(-17, -73, 8), topping(16, -69, 9), topping(-1, -44, 7), CRUST].join('')

type Props = { fill?: string; width?: number; height?: number }

/** A whole pizza in one colour, for use inside a drawing. Every other slice is mirrored. */
function Pizza({ fill, width = 100, height = 100 }: Props) {
  const toCentre = `translate(${width / 2} ${height / 2}) scale(${width / BOX.width} ${height / BOX.height})`

  return (
    <G transform={toCentre}>
      {TURNS.map((turn, index) => (
        <Path
          key={turn}
          d={SLICE}
          fill={fill}
          fillRule="evenodd"
          transform={`rotate(${turn}) scale(${index % 2 === 0 ? 1 : -1} 1)`}
        />
      ))}
    </G>
  )
}

export const PizzaDialBackground = (props: Props) => <Pizza fill="#E8E8E8" {...props} />

export const PizzaDialFill = (props: Props) => <Pizza fill="#E8B96C" {...props} />
