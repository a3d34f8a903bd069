/*
 * Drives the map through touch events and checks the coordinates it reports, converted to whole
 * pixels east of a fixed place. The map is first given a size and a camera, because both enter
 * into each result.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { MapView, Marker } from './stand-in'
import type { Coordinate, MapViewHandle } from './types'

const HOME = { latitude: -33.871, longitude: 151.205 }
/** At zoom 19, across. */
const DEGREES_PER_PIXEL = 360 / (256 * 2 ** 19)

const pixelsEastOfHome = ({ longitude }: Coordinate) =>
  Math.round((longitude - HOME.longitude) / DEGREES_PER_PIXEL)

/**
 * Without `to` the finger lifts where it came down, which counts as a tap. The height of 400 is
 * the middle of the 800 high map, so latitudes should stay put.
 */
function touch(testId: string, from: number, to = from) {
  const at = (x: number) => ({ nativeEvent: { pageX: x, pageY: 400, locationX: x, locationY: 400 } })
  fireEvent(screen.getByTestId(testId), 'responderGrant', at(from))
  fireEvent(screen.getByTestId(testId), 'responderRelease', at(to))
}

test('taps and dropped markers give the place under the finger, also after a pan', () => {
  const map = createRef<MapViewHandle>()
  const places: Coordinate[] = []
  const record = (place: Coordinate) => places.push(place)
  render(
    <MapView ref={map} testID="map" onPress={record}>
      <Marker testID="pin" coordinate={HOME} draggable onDragEnd={record} />
    </MapView>,
  )
  fireEvent(screen.getByTestId('map'), 'layout', { nativeEvent: { layout: { width: 400, height: 800 } } })
  // Sets state outside an event handler, so `act` is needed to have it rendered before the first
  // touch.
  act(() => map.current?.animateCamera({ center: HOME, zoom: 19 }))

  touch('map', 250)
  // Pulls the map 100 pixels to the left, which moves its centre 100 pixels east.
  touch('map', 300, 200)
  touch('map', 250)
  touch('pin', 100, 130)

  // The middle is at 200, so the first tap lies 50 east. After the pan the same spot lies 50 + 100
  // = 150 east. The pin moves 130 - 100 = 30 from its own coordinate, whatever the pan.
  expect(places.map(pixelsEastOfHome)).toEqual([50, 150, 30])
  for (const { latitude } of places) expect(latitude).toBeCloseTo(HOME.latitude, 7)
})
