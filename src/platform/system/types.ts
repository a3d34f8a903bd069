export type OperatingSystem = 'android' | 'ios'

export type System = {
  os: OperatingSystem
  /** The release on iOS ("18.2"), the API level on Android ("35"). */
  version: string
}
