/*
 * Keeps a camera in React state and places markers over a ground with DOM elements, leaving the
 * projection to the camera functions. Imperative calls, wheel turns and finished pans replace the
 * stored camera, while drawing uses `shown`, which adds the pan in progress. Markers read that
 * camera from context and position themselves as pixel offsets from the middle of the ground, so
 * rendering needs no measured size.
 */
import {
  createContext,
  type CSSProperties,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { View } from 'react-native'
import {
  type Camera,
  cameraForRegion,
  cameraToFit,
  limitZoom,
  offsetFromCentre,
  shift,
  WHOLE_WORLD,
} from './camera'
import { TOWN_TILE, TOWN_TILE_SIZE } from './townTile'
import type { MapViewProps, MarkerProps } from './types'
import { useDrag } from './useDrag'
import { toWorldPixel } from './webMercator'

const PHONE_WIDTH = 390
const ZOOM_PER_WHEEL_PIXEL = 1 / 250

const CameraContext = createContext(WHOLE_WORLD)

/** The town looks alike from every height, but it slides and grows with the camera as a real one would. */
function townSeenBy({ center, zoom }: Camera): CSSProperties {
  // Stays within about 362 to 724 pixels, because only the distance to the nearest whole zoom
  // scales it: zoom 15.4 gives 512 * 2 ** 0.4, about 676, and zoom 15.6 gives about 388.
  const size = TOWN_TILE_SIZE * 2 ** (zoom - Math.round(zoom))
  // World pixels run into the millions at high zooms. The remainder is enough for the position,
  // since the pattern repeats after each `size`.
  const { x, y } = toWorldPixel(center, zoom)
  return {
    backgroundImage: TOWN_TILE,
    backgroundSize: size,
    backgroundPosition: `calc(50% - ${x % size}px) calc(50% - ${y % size}px)`,
  }
}

export function MapView({
  ref,
  initialRegion,
  style,
  testID,
  children,
  onReady,
  onResize,
  onPress,
  ...props
}: MapViewProps) {
  const ground = useRef<HTMLDivElement>(null)
  // The ground does not exist during the first render, so the region is fitted to an assumed
  // width.
  const [camera, setCamera] = useState(
    initialRegion ? cameraForRegion(initialRegion, PHONE_WIDTH) : WHOLE_WORLD,
  )

  const announce = useEffectEvent(() => onReady?.())
  // Runs after mounting, when the handle below is already attached, so `onReady` may use the ref
  // at once. The effect event calls the latest `onReady` without making the effect depend on it.
  useEffect(() => announce(), [])

  useImperativeHandle(ref, () => {
    // Measured at the time of the call, so a resize needs no state. A width or height of 0, as
    // before layout, falls back as well.
    const size = () => ({
      width: ground.current?.clientWidth || PHONE_WIDTH,
      height: ground.current?.clientHeight || PHONE_WIDTH,
    })
    return {
      fitToCoordinates(coordinates, { edgePadding }) {
        // An empty list leaves the camera alone, as there is nothing to fit.
        if (coordinates.length > 0) setCamera(cameraToFit(coordinates, edgePadding, size()))
      },
      animateToRegion: (region) => setCamera(cameraForRegion(region, size().width)),
      // The updater form lets two calls in a row add up: one that sets the centre and one that
      // sets the zoom both take effect.
      animateCamera: ({ center, zoom }) =>
        setCamera((current) => ({ center: center ?? current.center, zoom: zoom ?? current.zoom })),
    }
  })

  // The signs are reversed because the camera goes against the hand: ground pulled 30 pixels to
  // the right brings the place 30 pixels to the west into the middle.
  const pannedBy = (x: number, y: number): Camera => ({
    ...camera,
    center: shift(camera.center, { x: -x, y: -y }, camera.zoom),
  })
  const { moved, listeners } = useDrag({
    onDrop: ({ x, y }) => setCamera(pannedBy(x, y)),
    onTap({ clientX, clientY, currentTarget }) {
      const { left, top, width, height } = currentTarget.getBoundingClientRect()
      // Shifting starts from the camera's centre, so the corner-based position is first made
      // relative to the middle: 250 pixels into a ground 400 wide is 50 to the east.
      const fromCentre = { x: clientX - left - width / 2, y: clientY - top - height / 2 }
      onPress?.(shift(camera.center, fromCentre, camera.zoom))
    },
  })
  // Derived on each render and not stored, so an abandoned pan leaves the camera as it was.
  const shown = pannedBy(moved.x, moved.y)

  return (
    <View
      testID={testID}
      role="group"
      aria-label={props['aria-label']}
      style={style}
      onLayout={({ nativeEvent: { layout } }) => onResize?.({ width: layout.width, height: layout.height })}
    >
      <div
        ref={ground}
        style={{ ...GROUND, ...townSeenBy(shown) }}
        onWheel={({ deltaY }) =>
          setCamera({ ...camera, zoom: limitZoom(camera.zoom - deltaY * ZOOM_PER_WHEEL_PIXEL) })
        }
        {...listeners}
      >
        <CameraContext value={shown}>{children}</CameraContext>
      </div>
    </View>
  )
}

export function Marker({
  coordinate,
  draggable,
  testID,
  children,
  onPress,
  onDragEnd,
  ...props
}: MarkerProps) {
  // This is the camera with the pan in progress, so markers travel along with the ground.
  const camera = use(CameraContext)
  const { moved, listeners } = useDrag({
    onTap: () => onPress?.(),
    onDrop: draggable ? (distance) => onDragEnd?.(shift(coordinate, distance, camera.zoom)) : undefined,
  })
  const { x, y } = offsetFromCentre(coordinate, camera)
  const label = props['aria-label']

  return (
    <div
      data-testid={testID}
      role={label && (onPress ? 'button' : 'img')}
      aria-label={label}
      style={{ ...MARKER, left: `calc(50% + ${x + moved.x}px)`, top: `calc(50% + ${y + moved.y}px)` }}
      {...listeners}
    >
      {children ?? (
        <svg width="26" height="37" viewBox="0 0 26 37" aria-hidden>
          <path d="M13 37C10 28 0 22 0 13a13 13 0 0 1 26 0c0 9-10 15-13 24Z" fill="#e2453c" />
          <circle cx="13" cy="13" r="4.5" fill="#8f1d17" />
        </svg>
      )}
    </div>
  )
}

/**
 * Without `touchAction: 'none'` the browser would take a touch for scrolling or zooming the page
 * and break off the pan.
 */
const GROUND: CSSProperties = {
  position: 'absolute',
  inset: 0,
  overflow: 'hidden',
  cursor: 'grab',
  touchAction: 'none',
  userSelect: 'none',
}

/**
 * The percentages of a transform refer to the marker's own size, which puts its bottom middle on
 * the point for a child of any size. `max-content` keeps a marker near the right edge from being
 * squeezed.
 */
const MARKER: CSSProperties = {
  position: 'absolute',
  display: 'flex',
  width: 'max-content',
  transform: 'translate(-50%, -100%)',
  cursor: 'pointer',
}
