import { Path } from 'react-native-svg'
import { EMBLEM_PATH } from '#/packages/ubo-ux'

const EMBLEM_GRID = 32

/** The brand emblem as part of a larger drawing. */
export function EmblemShape({ x, y, size, fill }: { x: number; y: number; size: number; fill: string }) {
  return (
    <Path
      d={EMBLEM_PATH}
      fill={fill}
      fillRule="evenodd"
      transform={`translate(${x} ${y}) scale(${size / EMBLEM_GRID})`}
    />
  )
}
