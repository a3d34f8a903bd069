import { act, fireEvent, screen } from '@testing-library/react-native'
import type { Coordinate } from '#/platform/map/types'

export { cameraMoves } from './nativeMap'

export async function tapMap(testId: string, coordinate: Coordinate) {
  const map = await screen.findByTestId(testId)
  await act(async () => fireEvent.press(map, { nativeEvent: { coordinate } }))
}
