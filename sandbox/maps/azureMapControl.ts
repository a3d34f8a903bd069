/*
 * Holds the styles and script, as text for a web page, of a small map control that puts `atlas` on
 * the window. Positions are projected to Web Mercator pixels, where the world is 256 * 2 ** zoom
 * wide, so [0, 0] at zoom 0 is pixel [128, 128]. `follow` turns pointer events into taps and
 * drags: a press that moves less than 5 pixels stays a tap. Dragging the map shifts its centre the
 * opposite way, and each camera or marker change ends in `draw`. The `ready` event waits for a
 * timeout, so that the page can add its listener after the constructor returns, and needs a
 * subscription key.
 */
import { TOWN_TILE, TOWN_TILE_SIZE } from '../../src/platform/map/townTile'

/**
 * The class names must match those that the script sets on its elements. The marker's transform
 * puts the middle of its bottom edge, the tip of a pin, on the point that `draw` computes as left
 * and top. `touch-action: none` keeps the browser from taking a finger's drag as a scroll, which
 * would cancel the pointer events that `follow` waits for. The background is one tile repeated;
 * `draw` sets its size and offsets it by the centre's pixel modulo the tile size, so the pattern
 * moves with the map and joins up without a seam.
 */
export const AZURE_CONTROL_STYLES = `
.atlas-map { position: relative; overflow: hidden; cursor: grab; touch-action: none; user-select: none; background-image: url("${TOWN_TILE}") }
.atlas-marker { position: absolute; transform: translate(-50%, -100%); cursor: pointer }
`

/** As much of the web control as the app's map page uses. Positions are [longitude, latitude]. */
export const AZURE_CONTROL_SCRIPT = `
(() => {
  const world = (zoom) => 256 * 2 ** zoom
  const toPixel = ([longitude, latitude], zoom) => [
    ((longitude + 180) / 360) * world(zoom),
    ((1 - Math.asinh(Math.tan((latitude * Math.PI) / 180)) / Math.PI) / 2) * world(zoom),
  ]
  const toPosition = ([x, y], zoom) => [
    (x / world(zoom)) * 360 - 180,
    (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / world(zoom)))) * 180) / Math.PI,
  ]
  const shift = (position, [right, down], zoom) => {
    const [x, y] = toPixel(position, zoom)
    return toPosition([x + right, y + down], zoom)
  }
  const emit = (target, type, event) => target.listeners.filter((one) => one.type === type).forEach((one) => one.listener(event))

  function follow(element, { onTap, onMove, onDrop }) {
    element.onpointerdown = (down) => {
      down.stopPropagation()
      element.setPointerCapture(down.pointerId)
      let last = down
      element.onpointermove = (move) => {
        if (last === down && Math.hypot(move.clientX - down.clientX, move.clientY - down.clientY) < 5) return
        onMove([move.clientX - last.clientX, move.clientY - last.clientY])
        last = move
      }
      element.onpointerup = (up) => {
        element.onpointermove = element.onpointerup = null
        if (last === down) onTap(up)
        else onDrop?.()
      }
    }
  }

  class HtmlMarker {
    listeners = []
    element = document.createElement('div')
    constructor(options) {
      this.options = options
      this.element.className = 'atlas-marker'
      this.element.innerHTML = options.htmlContent
    }
    getOptions() {
      return this.options
    }
  }

  class Map {
    listeners = []
    shown = new Set()
    events = {
      add: (type, ...rest) => (rest.length > 1 ? rest[0] : this).listeners.push({ type, listener: rest.at(-1) }),
    }
    markers = {
      add: (marker) => {
        const { options } = marker
        follow(marker.element, {
          onTap: () => emit(marker, 'click', {}),
          onMove: (by) => {
            if (options.draggable) options.position = shift(options.position, by, this.zoom)
            this.draw()
          },
          onDrop: () => options.draggable && emit(marker, 'dragend', {}),
        })
        this.element.append(marker.element)
        this.shown.add(marker)
        this.draw()
      },
      remove: (marker) => {
        marker.element.remove()
        this.shown.delete(marker)
      },
    }

    constructor(id, options) {
      this.element = document.getElementById(id)
      this.element.className = 'atlas-map'
      this.setCamera(options)
      follow(this.element, {
        onMove: ([right, down]) => this.setCamera({ center: shift(this.center, [-right, -down], this.zoom) }),
        onTap: ({ clientX, clientY }) =>
          emit(this, 'click', { position: shift(this.center, [clientX - innerWidth / 2, clientY - innerHeight / 2], this.zoom) }),
      })
      if (options.authOptions.subscriptionKey) setTimeout(() => emit(this, 'ready', {}))
    }

    setCamera({ center = this.center, zoom = this.zoom, bounds }) {
      Object.assign(this, bounds ? this.cameraFor(bounds) : { center, zoom })
      this.draw()
    }

    cameraFor([west, south, east, north]) {
      const [[left, bottom], [right, top]] = [toPixel([west, south], 0), toPixel([east, north], 0)]
      const scale = Math.min((innerWidth || 390) / (right - left), (innerHeight || 390) / (bottom - top))
      return { center: toPosition([(left + right) / 2, (top + bottom) / 2], 0), zoom: Math.min(Math.floor(Math.log2(scale)), 20) }
    }

    draw() {
      const [x, y] = toPixel(this.center, this.zoom)
      const fromCentre = (pixels) => 'calc(50% + ' + pixels + 'px)'
      this.element.style.backgroundSize = '${TOWN_TILE_SIZE}px'
      this.element.style.backgroundPosition = [x, y].map((pixels) => fromCentre(-pixels % ${TOWN_TILE_SIZE})).join(' ')
      for (const { element, options } of this.shown) {
        const [left, top] = toPixel(options.position, this.zoom)
        Object.assign(element.style, { left: fromCentre(left - x), top: fromCentre(top - y) })
      }
    }
  }

  const fromPositions = (positions) =>
    [Math.min, Math.max].flatMap((extreme) => [0, 1].map((axis) => extreme(...positions.map((position) => position[axis]))))

  window.atlas = { Map, HtmlMarker, data: { BoundingBox: { fromPositions } } }
})()
`
