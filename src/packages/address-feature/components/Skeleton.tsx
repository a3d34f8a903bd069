import times from 'lodash/times'
import type { DimensionValue } from 'react-native'
import { Skeleton as ShimmeringBlock, useTheme } from '#/packages/ubo-ux'

type Props = {
  count?: number
  height?: number
  width?: DimensionValue
  circle?: boolean
  borderRadius?: number
}

const SWEEP_MS = 1200

/** Placeholder bars, each as high as a line of body text unless told otherwise. */
export function Skeleton({ count = 1, height, width = '100%', circle, borderRadius }: Props) {
  const { text } = useTheme()
  const barHeight = height ?? text.body.md.book.fontSize
  const style = { width, height: barHeight, borderRadius: circle ? barHeight / 2 : borderRadius }

  return times(count, (index) => <ShimmeringBlock key={index} style={style} sweepMs={SWEEP_MS} />)
}
