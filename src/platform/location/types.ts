/** "denied": the system may still ask. "blocked": only the settings can grant it. "limited": roughly only. */
export type LocationPermission = 'unavailable' | 'denied' | 'blocked' | 'granted' | 'limited'

export type Position = { coords: { latitude: number; longitude: number } }

/** The permission meant is "while in use" on iOS and fine location on Android. */
export type LocationService = {
  /** Never shows a dialog. */
  checkPermission(): Promise<LocationPermission>
  requestPermission(): Promise<LocationPermission>
  /** Never asks for the permission. Rejects without it, without a fix, or after the time-out. */
  currentPosition(options: { highAccuracy: boolean; timeoutMs: number }): Promise<Position>
}
