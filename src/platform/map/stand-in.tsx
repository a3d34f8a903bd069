/*
 * Draws an interactive map from React Native views and an invented town, without a map service.
 * The settled camera and the measured size are state; a drag in progress is added on each render
 * and handed to the town and, through context, to the markers. Dropping the map makes the drag
 * part of the settled camera. Taps and drops go back through the same projection to become
 * coordinates for the callbacks.
 */
import { createContext, use, useEffect, useEffectEvent, useImperativeHandle, useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import Svg, { Circle, Path } from 'react-native-svg'
import {
  type Camera,
  cameraForRegion,
  cameraToFit,
  limitZoom,
  offsetFromCentre,
  shift,
  WHOLE_WORLD,
} from './camera'
import { Town } from './Town'
import type { MapSize, MapViewProps, MarkerProps } from './types'
import { useDrag } from './useDrag'
import type { Pixel } from './webMercator'

/** Stands for the map's box until that has been measured. */
const PHONE_SIZE: MapSize = { width: 390, height: 600 }
const ZOOM_PER_WHEEL_PIXEL = 1 / 250
/** Room for the largest marker. */
const MARKER_BOX = 300

const ViewportContext = createContext({ camera: WHOLE_WORLD, size: PHONE_SIZE })

/**
 * The camera moves against the finger, hence the minus signs.
 */
function panned(camera: Camera, { x, y }: Pixel): Camera {
  return { ...camera, center: shift(camera.center, { x: -x, y: -y }, camera.zoom) }
}

/** An invented town that pans, takes taps and shows markers. */
export function MapView(props: MapViewProps) {
  const { ref, initialRegion, style, testID, children, onReady, onResize, onPress } = props
  const [size, setSize] = useState(PHONE_SIZE)
  // The region is fitted to the assumed width of 390, as the first layout has yet to come. Later
  // measurements change the size but leave this zoom alone.
  const [camera, setCamera] = useState(
    initialRegion ? cameraForRegion(initialRegion, size.width) : WHOLE_WORLD,
  )

  const announce = useEffectEvent(() => onReady?.())
  // Effects run after the handle is attached, so `onReady` can already give orders through the
  // ref.
  useEffect(() => announce(), [])

  // Has no dependency list on purpose of freshness: the methods close over `size`, and a handle
  // kept from an earlier render would fit to an old one.
  useImperativeHandle(ref, () => ({
    fitToCoordinates(coordinates, { edgePadding }) {
      if (coordinates.length > 0) setCamera(cameraToFit(coordinates, edgePadding, size))
    },
    animateToRegion: (region) => setCamera(cameraForRegion(region, size.width)),
    animateCamera: ({ center, zoom }) =>
      setCamera((current) => ({ center: center ?? current.center, zoom: zoom ?? current.zoom })),
  }))

  function measure({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const measured = { width: layout.width, height: layout.height }
    // A box without area would spoil the centring and fitting, so the last usable size is kept.
    // The caller still hears of the empty one.
    if (measured.width > 0 && measured.height > 0) setSize(measured)
    onResize?.(measured)
  }

  const { moved, responder } = useDrag({
    // The hook resets `moved` in the same release event, so both updates render together and the
    // map does not jump back in between.
    onDrop: (distance) => setCamera(panned(camera, distance)),
    // The point counts from the top left corner and is made relative to the middle: in a map 390
    // wide, 245 becomes 50 pixels east.
    onTap: ({ x, y }) =>
      onPress?.(shift(camera.center, { x: x - size.width / 2, y: y - size.height / 2 }, camera.zoom)),
  })
  // A phone has no wheel, and ignores the handler.
  const wheel = {
    onWheel: ({ deltaY }: { deltaY: number }) =>
      setCamera({ ...camera, zoom: limitZoom(camera.zoom - deltaY * ZOOM_PER_WHEEL_PIXEL) }),
  }
  // `camera` itself stays settled during a drag. Adding `moved` to an already panned camera would
  // count the distance twice.
  const viewport = { camera: panned(camera, moved), size }

  return (
    <View
      testID={testID}
      role="group"
      aria-label={props['aria-label']}
      style={[styles.map, style]}
      onLayout={measure}
      {...responder}
      {...wheel}
    >
      <Town {...viewport} />
      <ViewportContext value={viewport}>{children}</ViewportContext>
    </View>
  )
}

/**
 * A marker that is not draggable stays put and a long movement on it does nothing, though a tap
 * still works. After a drop it returns to `coordinate` until the parent passes a new one, because
 * `moved` is reset. The dropped place is reckoned from the coordinate and not from the finger, so
 * it does not matter where the marker was gripped.
 */
export function Marker(props: MarkerProps) {
  const { coordinate, draggable, testID, children, onPress, onDragEnd, 'aria-label': label } = props
  const { camera, size } = use(ViewportContext)
  const { moved, responder } = useDrag({
    onTap: () => onPress?.(),
    onDrop: draggable ? (distance) => onDragEnd?.(shift(coordinate, distance, camera.zoom)) : undefined,
  })
  const { x, y } = offsetFromCentre(coordinate, camera)
  // Centres the box on the point: with a width of 390 and no offset, left is 45 and the box's
  // middle falls on 195.
  const left = (size.width - MARKER_BOX) / 2 + x + moved.x
  // Puts the box's bottom edge on the point: with a height of 600 and no offset, top is 0 and the
  // bottom is at 300.
  const top = size.height / 2 - MARKER_BOX + y + moved.y
  const role = onPress ? 'button' : 'img'

  // A box of fixed size carries the marker at its bottom middle, so the child's own size never has
  // to be measured.
  return (
    <View style={[styles.markerBox, { left, top }]}>
      <View testID={testID} role={label ? role : undefined} aria-label={label} {...responder}>
        {children ?? <StandardPin />}
      </View>
    </View>
  )
}

function StandardPin() {
  return (
    <Svg width={26} height={37} viewBox="0 0 26 37">
      <Path d="M13 37C10 28 0 22 0 13a13 13 0 0 1 26 0c0 9-10 15-13 24Z" fill="#e2453c" />
      <Circle cx={13} cy={13} r={4.5} fill="#8f1d17" />
    </Svg>
  )
}

/**
 * `box-none` lets touches through the empty part of a marker's box. Otherwise each marker would
 * cover the map and its neighbours with an unseen square of 300 pixels.
 */
const styles = StyleSheet.create({
  map: { overflow: 'hidden', userSelect: 'none' },
  markerBox: {
    position: 'absolute',
    width: MARKER_BOX,
    height: MARKER_BOX,
    alignItems: 'center',
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
})
