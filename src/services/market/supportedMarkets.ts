import { deviceInfo } from '#/platform/device-info'
import { settings } from '#/platform/settings'

/** The codes of the markets that this build serves. */
export function getSupportedMarkets(): readonly string[] {
  return settings.MARKETS
}

export function getFirstSupportedMarket(): string {
  return getSupportedMarkets()[0] ?? 'AU'
}

/** The device's country, when the build serves it. */
export async function getDeviceMarket(): Promise<string | undefined> {
  try {
    const country = (await deviceInfo.country())?.toUpperCase()
    return getSupportedMarkets().find((market) => market === country)
  } catch {
    return undefined
  }
}
