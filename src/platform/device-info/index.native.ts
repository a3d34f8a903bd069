import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application'
import { getCarrierNameAsync, getIsoCountryCodeAsync } from 'expo-cellular'
import Constants from 'expo-constants'
import * as Device from 'expo-device'
import { getCalendars, getLocales } from 'expo-localization'
import { getIpAddressAsync } from 'expo-network'
import { system } from '#/platform/system'
import type { DeviceInfo } from './types'

async function orEmpty(ask: () => Promise<string | null>): Promise<string> {
  try {
    return (await ask()) ?? ''
  } catch {
    return ''
  }
}

function deviceType(): DeviceInfo['deviceType'] {
  if (Device.deviceType === Device.DeviceType.PHONE) return 'Handset'
  return Device.deviceType === Device.DeviceType.TABLET ? 'Tablet' : 'unknown'
}

export const deviceInfo: DeviceInfo = {
  appVersion: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  bundleId: applicationId ?? '',
  deviceType: deviceType(),
  model: Device.modelName ?? '',
  systemName: system.os === 'ios' ? 'iOS' : 'Android',
  systemVersion: Device.osVersion ?? '',
  async country() {
    // iOS no longer tells apps where the SIM is from.
    const simCountry = system.os === 'android' ? await orEmpty(getIsoCountryCodeAsync) : ''
    return (simCountry || getLocales()[0].regionCode)?.toUpperCase()
  },
  languageTag: () => getLocales()[0].languageTag,
  timeZone: () => getCalendars()[0].timeZone ?? '',
  carrier: () => orEmpty(getCarrierNameAsync),
  userAgent: () => orEmpty(() => Constants.getWebViewUserAgentAsync()),
  ipAddress: () => orEmpty(getIpAddressAsync),
}
