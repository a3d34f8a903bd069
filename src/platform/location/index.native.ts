/*
 * Answers location questions through Expo and reduces its permission details to the app's five
 * words.
 */
import * as Location from 'expo-location'
import { firstValueFrom, from, timeout } from 'rxjs'
import { system } from '#/platform/system'
import type { LocationPermission, LocationService } from './types'

function toPermission({
  granted,
  canAskAgain,
  android,
}: Location.LocationPermissionResponse): LocationPermission {
  // Only Android reports an accuracy here, so a grant on iOS is never "limited" by this.
  if (granted) return android?.accuracy === 'coarse' ? 'limited' : 'granted'
  return canAskAgain ? 'denied' : 'blocked'
}

export const location: LocationService = {
  async checkPermission() {
    // With location services off, the app's own permission would say nothing useful, so this is
    // asked first.
    if (system.os === 'ios' && !(await Location.hasServicesEnabledAsync())) return 'unavailable'
    return toPermission(await Location.getForegroundPermissionsAsync())
  },
  requestPermission: async () => toPermission(await Location.requestForegroundPermissionsAsync()),
  currentPosition({ highAccuracy, timeoutMs }) {
    const position = Location.getCurrentPositionAsync({
      accuracy: highAccuracy ? Location.Accuracy.High : Location.Accuracy.Balanced,
      mayShowUserSettingsDialog: false,
    })
    // The time-out ends the waiting with a rejection; the request underneath is not cancelled.
    return firstValueFrom(from(position).pipe(timeout(timeoutMs)))
  },
}
