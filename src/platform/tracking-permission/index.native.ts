/*
 * Reduces the system's answer to its `granted` flag, so every status other than granted reads as
 * denied.
 */
import { requestTrackingPermissionsAsync } from 'expo-tracking-transparency'
import type { TrackingPermission } from './types'

export const trackingPermission: TrackingPermission = {
  async request() {
    const { granted } = await requestTrackingPermissionsAsync()
    return granted ? 'granted' : 'denied'
  },
}
