import type { CountryConfig, CountryConfigs } from '#/platform/configuration-file/schema'
import { settings } from '#/platform/settings'
import { MARKET_CODES } from '#/platform/settings/marketCodes'
import { getFirstSupportedMarket } from './supportedMarkets'

const BLANK_CONFIG: CountryConfig = {
  FEATURE_TOGGLE_SERVICE_KEY: '',
  GRAPH_URL: '',
  WEB_UBO_URL: settings.DEFAULT_WEB_UBO_URL,
  TRANSLATIONS_LOAD_PATH: '',
  ONE_TRUST_DOMAIN_IDENTIFIER_IOS: '',
  ONE_TRUST_DOMAIN_IDENTIFIER_ANDROID: '',
  NEW_RELIC_APP_KEY: '',
  LOCALE_DEFAULT: 'en-AU',
  FACEBOOK_ID: '',
  FACEBOOK_CLIENT_TOKEN: '',
  APPLEID_REDIRECT_URI: '',
  ONE_TRUST_STORAGE_LOCATION: '',
  APPLEID_CLIENTID: '',
  CURRENCY_CODE: 'AUD',
  CURRENCY_FORMAT_LOCALE: 'en-AU',
  LANGUAGES: '',
  COUNTRY: 'AU',
  ANDROID_APP_ID: '',
  IOS_APP_ID: '',
  GOOGLE_MAPS_API_KEY: '',
  GOOGLE_PLACES_DELIVERY_TYPES: '',
  GOOGLE_PLACES_PICKUP_TYPES: '',
  APKTOOL_PACKAGENAME: '',
  APP_GROUP_IDENTIFIER: '',
  IOS_BUNDLE_ID: '',
  APPINSIGHTS_CONNECTION_STRING: '',
  AZURE_MAPS_SUBSCRIPTION_KEY: '',
}

/** The records in force until the configuration file has been read. */
export const BLANK_CONFIGS: CountryConfigs = Object.fromEntries(
  MARKET_CODES.map((code) => [code, BLANK_CONFIG]),
)

// What `ConfigProvider` holds, mirrored for code outside the screen tree.
let currentConfigs = BLANK_CONFIGS
let currentCode = 'AU'

export function setAllConfigs(configs: CountryConfigs): void {
  currentConfigs = configs
}

export function setCountryCode(code: string): void {
  currentCode = code
}

export function getAllConfigs(): CountryConfigs {
  return currentConfigs
}

/** The current market's code; "AU" until one is chosen. */
export function getCountryCode(): string {
  return currentCode
}

export function getCountryConfig(code: string): CountryConfig {
  return recordOf(currentConfigs, code)
}

/** A market's record. The first supported market stands in for one that has none. */
export function recordOf(configs: CountryConfigs, code: string | null): CountryConfig {
  return (code === null ? undefined : configs[code]) ?? configs[getFirstSupportedMarket()] ?? BLANK_CONFIG
}
