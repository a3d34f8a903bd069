import { simulator } from '#/platform/simulator/simulator'
import type { TrackingPermission } from './types'

/** Answers without a prompt, as an iPhone does whose owner has already decided. */
export const trackingPermission: TrackingPermission = {
  request: () => Promise.resolve(simulator.state.allowsTracking ? 'granted' : 'denied'),
}
