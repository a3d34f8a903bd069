/*
 * Builds the page that draws the Azure map and defines the talk with it in both directions. The
 * host injects the script text that pageCall makes, which runs a function the page has put on
 * window; the page posts JSON that pageMessageSchema describes. Those functions are set up in the
 * same DOMContentLoaded handler that creates the map, so calls have to wait for map_ready.
 */
import * as v from 'valibot'
import type { GeoLocation } from '../core/address'
import { DELIVERY_PIN } from './deliveryPinShape'

type PageOptions = {
  baseUrl: string
  apiKey: string
  center: GeoLocation
  zoom: number
  mapStyleMode: string
}

const CONTROL_PATH = '/sdk/javascript/mapcontrol/3/atlas.min'
const MARKER_SIZE = 60

const geolocation = v.object({ latitude: v.number(), longitude: v.number() })

/**
 * The type field selects the shape to check. Unknown keys are accepted, so the extra
 * mapInstanceStatus that the page posts with map_ready does not make the message fail.
 */
export const pageMessageSchema = v.variant('type', [
  v.object({ type: v.literal('map_ready') }),
  v.object({ type: v.literal('map_press'), geolocation }),
  v.object({ type: v.picklist(['marker_drag_end', 'marker_select']), markerId: v.string(), geolocation }),
])

/** A value as script text that cannot end the element it stands in. */
const literal = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c')

/**
 * The name must be one the page script sets on window. For setZoomLevel and 19 the text is
 * (function () { window.setZoomLevel(19); return true })(), which gives a plain true whatever the
 * page function returns.
 */
export function pageCall(name: 'setMapMarkers' | 'centerMapOnLocation' | 'setZoomLevel', argument: unknown) {
  return `(function () { window.${name}(${literal(argument)}); return true })()`
}

function markerHtml(): string {
  const { viewBox, colour, teardrop, house, disc, shadow } = DELIVERY_PIN
  // Turns { cx: 5, cy: 6 } into cx="5" cy="6". DeliveryLocationPin spreads the same objects as
  // props, so their keys have to be valid in both places.
  const attributes = (shape: object) =>
    Object.entries(shape)
      .map(([name, value]) => `${name}="${value}"`)
      .join(' ')
  // The xmlns is required because the browser loads this as an image of its own, not as part of
  // the page's HTML.
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}"><ellipse ${attributes(shadow)}/><path d="${teardrop}" fill="${colour}"/><circle ${attributes(disc)}/><path d="${house}" fill="${colour}"/></svg>`

  // Encoding keeps the picture's quotes from ending the src attribute and a # from starting a URL
  // fragment. The image is not draggable itself, so the browser's own image drag does not get in
  // the way of dragging the marker.
  return `<div style="display:flex;align-items:center;justify-content:center"><div style="background-repeat:no-repeat"><img src="data:image/svg+xml,${encodeURIComponent(picture)}" alt="Delivery Marker" width="${MARKER_SIZE}" height="${MARKER_SIZE}" draggable="false" style="display:block"></div></div>`
}

/**
 * The filled-in parts are fixed when the text is built; the rest runs in the page. Azure Maps
 * orders a position as longitude, latitude, so toPosition and toLocation convert at each crossing.
 * setMapMarkers replaces the whole set, using tracked to find what to remove: one record is then
 * centred, several are fitted by their bounding box, and an empty list only clears.
 */
const script = ({ apiKey, center, zoom, mapStyleMode }: PageOptions) => `
document.addEventListener('DOMContentLoaded', () => {
  const post = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message))
  const toPosition = ({ latitude, longitude }) => [longitude, latitude]
  const toLocation = ([longitude, latitude]) => ({ latitude, longitude })
  const tracked = []

  const map = new atlas.Map('map', {
    center: toPosition(${literal(center)}),
    zoom: ${literal(zoom)},
    style: ${literal(mapStyleMode)},
    view: 'Auto',
    authOptions: { authType: 'subscriptionKey', subscriptionKey: ${literal(apiKey)} },
  })
  map.events.add('ready', () => post({ type: 'map_ready', mapInstanceStatus: 'available' }))
  map.events.add('click', (event) => post({ type: 'map_press', geolocation: toLocation(event.position) }))

  window.centerMapOnLocation = (location) => map.setCamera({ center: toPosition(location) })

  window.setZoomLevel = (zoom) => map.setCamera({ zoom })

  window.addMarkerToMap = (record) => {
    const marker = new atlas.HtmlMarker({
      position: toPosition(record),
      htmlContent: ${literal(markerHtml())},
      draggable: record.moveable === true,
    })
    const report = (type, position) => post({ type, markerId: record.markerId, geolocation: toLocation(position) })
    map.markers.add(marker)
    map.events.add('dragend', marker, () => report('marker_drag_end', marker.getOptions().position))
    map.events.add('click', marker, () => report('marker_select', toPosition(record)))
    tracked.push({ record, marker })
  }

  window.removeMarkerFromMap = (markerId) => {
    const index = tracked.findIndex(({ record }) => record.markerId === markerId)
    if (index >= 0) map.markers.remove(tracked.splice(index, 1)[0].marker)
  }

  window.updateMarkerOnMap = (record) => {
    window.removeMarkerFromMap(record.markerId)
    window.addMarkerToMap(record)
  }

  window.setMapMarkers = (records) => {
    tracked.splice(0).forEach(({ marker }) => map.markers.remove(marker))
    records.forEach((record) => window.addMarkerToMap(record))
    if (records.length === 1) window.centerMapOnLocation(records[0])
    if (records.length > 1) map.setCamera({ bounds: atlas.data.BoundingBox.fromPositions(records.map(toPosition)) })
  }
})
`

/** A page that holds the Azure Maps web control, takes `pageCall`s and posts what the customer does. */
export function azureMapPage(options: PageOptions): string {
  // Stylesheet and script share this path and differ in their ending. The control's script stands
  // in the head, so atlas exists by the time the inline script uses it.
  const control = options.baseUrl + CONTROL_PATH
  return `<!DOCTYPE html>
<html>
<head>
<title>Azure Map</title>
<meta charset="UTF-8">
<meta name="viewport" content="initial-scale=1.0, width=device-width">
<link rel="stylesheet" href="${control}.css">
<script src="${control}.js"></script>
<style>html, body, #map, .azure-map-provider { margin: 0; padding: 0; width: 100%; height: 100% }</style>
</head>
<body>
<div class="azure-map-provider"><div id="map"></div></div>
<script>${script(options)}</script>
</body>
</html>`
}
