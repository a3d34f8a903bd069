/*
 * Answers location questions from the simulator's state, with the permission prompt left to
 * `askPermission`.
 */
import { askPermission } from '#/platform/simulator/askPermission'
import { simulator } from '#/platform/simulator/simulator'
import type { LocationService } from './types'

export const location: LocationService = {
  async checkPermission() {
    const { locationPermission } = simulator.state
    // Not yet asked means that asking is still possible, which is what "denied" tells the app.
    return locationPermission === 'undetermined' ? 'denied' : locationPermission
  },
  requestPermission: () => askPermission('locationPermission', "Allow Vantaro's to use your location?"),
  async currentPosition() {
    const { locationPermission, position } = simulator.state
    // Counted before the checks, so requests that fail are in the record too.
    simulator.activity.positionRequests += 1
    if (locationPermission !== 'granted') throw new Error('The location permission is not granted')
    if (!position) throw new Error('The position is not available')
    return { coords: position }
  },
}
