export type SimulatedPermission = 'undetermined' | 'granted' | 'denied' | 'blocked'

/** What the simulated phone is like. It outlives a reload, as a phone outlives a restart of the app. */
export type DeviceState = {
  os: 'android' | 'ios'
  country: string | null
  /** A language tag such as "en-AU". */
  language: string
  online: boolean
  locationPermission: SimulatedPermission
  notificationPermission: SimulatedPermission
  /** Null when the phone cannot get a fix. */
  position: { latitude: number; longitude: number } | null
  /** Opens the app at its next start only. */
  launchLink: string | null
  /** Schemes that no installed app handles. */
  unhandledSchemes: string[]
  reviewAvailable: boolean
  /** The answer to iOS's tracking prompt. */
  allowsTracking: boolean
  appVersion: string
  /** Laid over the build settings when the app starts. */
  settings: Record<string, unknown>
}

/** What the app has asked of the simulated phone since it started. */
export type DeviceActivity = {
  openedUrls: string[]
  inAppBrowserUrls: string[]
  settingsOpened: number
  reviewRequests: number
  positionRequests: number
  exits: number
  badgeCount: number | null
  clipboard: string
}

export type DeviceEvents = {
  back: null
  appState: 'active' | 'background' | 'inactive'
  link: string
  webContentEnded: null
  stateChanged: null
}

export type Simulator = {
  readonly state: DeviceState
  readonly activity: DeviceActivity
  update(patch: Partial<DeviceState>): void
  emit<Name extends keyof DeviceEvents>(name: Name, payload: DeviceEvents[Name]): void
  on<Name extends keyof DeviceEvents>(name: Name, listener: (payload: DeviceEvents[Name]) => void): () => void
}

/** The local-storage entry that holds the changed part of the device state. */
export const DEVICE_STATE_KEY = 'simulator:state'

declare global {
  // eslint-disable-next-line @typescript-eslint/consistent-type-definitions -- only an interface merges
  interface Window {
    simulator: Simulator
  }
}
