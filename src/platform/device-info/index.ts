import { simulator } from '#/platform/simulator/simulator'
import { system } from '#/platform/system'
import type { DeviceInfo } from './types'

// Only newer browsers have `Temporal`. The project's types leave it out, as Hermes does.
declare const Temporal: { Now: { timeZoneId: () => string } } | undefined

/** The first date format of a page loads the browser's locale data, which a launch has no other use for. */
function timeZone(): string {
  return typeof Temporal === 'undefined'
    ? Intl.DateTimeFormat().resolvedOptions().timeZone
    : Temporal.Now.timeZoneId()
}

export const deviceInfo: DeviceInfo = {
  appVersion: simulator.state.appVersion,
  buildNumber: '1',
  bundleId: 'example.vantaros.sandbox',
  deviceType: 'Handset',
  model: 'Simulated phone',
  systemName: system.os === 'ios' ? 'iOS' : 'Android',
  systemVersion: system.os === 'ios' ? system.version : '15',
  country: async () => simulator.state.country?.toUpperCase(),
  languageTag: () => simulator.state.language,
  timeZone,
  carrier: async () => 'Sandbox Mobile',
  userAgent: async () => navigator.userAgent,
  ipAddress: async () => '127.0.0.1',
}
