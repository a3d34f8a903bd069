import { createElement, type Ref, useEffect, useEffectEvent, useImperativeHandle } from 'react'
import { View } from 'react-native'

type Props = { ref: Ref<object>; onMapReady: () => void; onLayout: (event: object) => void; style?: object }

const CAMERA_COMMANDS = ['fitToCoordinates', 'animateToRegion', 'animateCamera']

/** What the map drawn last was told to do: the command, then its arguments. */
export const cameraMoves: unknown[][] = []

/** A native map that is measured and ready as soon as it is drawn with a box. Without one it has no tiles to draw. */
export function NativeMap({ ref, ...props }: Props) {
  useImperativeHandle(ref, () =>
    Object.fromEntries(
      CAMERA_COMMANDS.map((name) => [name, (...move: unknown[]) => cameraMoves.push([name, ...move])]),
    ),
  )

  const start = useEffectEvent(() => {
    cameraMoves.length = 0
    if (!props.style) return
    props.onLayout({ nativeEvent: { layout: { width: 390, height: 600 } } })
    props.onMapReady()
  })
  useEffect(() => start(), [])

  return createElement(View, props)
}
