import noop from 'lodash/noop'
import type { CountryConfigs } from '#/platform/configuration-file/schema'
import { storage } from '#/platform/storage'
import { setCountryCode } from './currentMarket'
import { getDeviceMarket, getSupportedMarkets } from './supportedMarkets'

const COUNTRY_STORAGE_KEY = 'USER_COUNTRY'

/** The stored choice, else the build's only market, else the device's. Null leaves it to the customer. */
export async function decideMarket(configs: CountryConfigs): Promise<string | null> {
  const stored = await storage.loadString(COUNTRY_STORAGE_KEY).catch(() => null)
  if (stored && Object.hasOwn(configs, stored)) return stored

  const markets = getSupportedMarkets()
  return (markets.length === 1 ? markets[0] : await getDeviceMarket()) ?? null
}

export function rememberMarket(code: string): void {
  setCountryCode(code)
  // If this fails, the next start simply decides again.
  storage.saveString(COUNTRY_STORAGE_KEY, code).catch(noop)
}
