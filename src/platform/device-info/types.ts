export type DeviceInfo = {
  appVersion: string
  buildNumber: string
  bundleId: string
  deviceType: 'Handset' | 'Tablet' | 'unknown'
  model: string
  systemName: string
  /** The release as people know it ("15"), also on Android. */
  systemVersion: string
  /** The device's country code in capitals, when it has one. */
  country(): Promise<string | undefined>
  /** The system's language, as a tag such as "en-AU". */
  languageTag(): string
  timeZone(): string
  /** These three give the empty text when the device cannot tell. */
  carrier(): Promise<string>
  userAgent(): Promise<string>
  ipAddress(): Promise<string>
}
