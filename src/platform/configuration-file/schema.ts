import * as v from 'valibot'
// Relative, because the native configuration loads this file without the bundler's aliases.
import { MARKET_CODES, type MarketCode } from '../settings/marketCodes'
import { parseNamed } from '../settings/parseNamed'
import { address, marketCode } from '../settings/schema'

const locale = v.pipe(v.string(), v.regex(/^([a-z]{2,3}(-\w+)*)?$/, 'must be a locale such as "en-AU"'))
const digits = v.pipe(v.string(), v.regex(/^\d*$/, 'must be a whole number, written as text'))

const countryConfigSchema = v.object({
  FEATURE_TOGGLE_SERVICE_KEY: v.string(),
  GRAPH_URL: address,
  WEB_UBO_URL: address,
  TRANSLATIONS_LOAD_PATH: v.pipe(
    address,
    v.regex(/^(?=.*\{\{lng\}\})(?=.*\{\{ns\}\})/, 'must hold {{lng}} and {{ns}}'),
  ),
  ONE_TRUST_DOMAIN_IDENTIFIER_IOS: v.string(),
  ONE_TRUST_DOMAIN_IDENTIFIER_ANDROID: v.string(),
  NEW_RELIC_APP_KEY: v.string(),
  LOCALE_DEFAULT: locale,
  FACEBOOK_ID: v.string(),
  FACEBOOK_CLIENT_TOKEN: v.string(),
  APPLEID_REDIRECT_URI: v.optional(v.string(), ''),
  ONE_TRUST_STORAGE_LOCATION: v.string(),
  APPLEID_CLIENTID: v.optional(v.string(), ''),
  CURRENCY_CODE: v.pipe(v.string(), v.regex(/^[A-Z]{3}$/, 'must be three capital letters')),
  CURRENCY_FORMAT_LOCALE: locale,
  LANGUAGES: v.pipe(
    v.string(),
    v.regex(/^([\w-]+(,[\w-]+)*)?$/, 'must be language codes separated by commas'),
  ),
  COUNTRY: v.string(),
  ANDROID_APP_ID: v.string(),
  IOS_APP_ID: v.string(),
  GOOGLE_MAPS_API_KEY: v.string(),
  GOOGLE_PLACES_DELIVERY_TYPES: v.string(),
  GOOGLE_PLACES_PICKUP_TYPES: v.string(),
  APKTOOL_PACKAGENAME: v.string(),
  APP_GROUP_IDENTIFIER: v.string(),
  IOS_BUNDLE_ID: v.string(),
  APPINSIGHTS_CONNECTION_STRING: v.optional(v.string()),
  AZURE_MAPS_SUBSCRIPTION_KEY: v.string(),

  CURRENCY_SYMBOL_OVERRIDE: v.optional(v.string()),
  CURRENCY_DECIMAL_DIGITS_OVERRIDE: v.optional(digits),
  DELIVERY_SEARCH_AVG_CHARACTERS: v.optional(digits),
  GOOGLE_MAP_ID_DELIVERY_SEARCH: v.optional(v.string()),
  NON_UBO_ORDER_SITE_URL: v.optional(v.string()),
})

export type CountryConfig = v.InferOutput<typeof countryConfigSchema>

/** The market records, by market code. */
export type CountryConfigs = Record<string, CountryConfig>

const namesItsCode = (code: MarketCode) =>
  v.forward(
    v.check(
      (configs: CountryConfigs) => !configs[code] || configs[code].COUNTRY === code,
      `must be "${code}"`,
    ),
    [code, 'COUNTRY'],
  )

const countryConfigsSchema = v.pipe(
  v.record(marketCode, countryConfigSchema),
  ...MARKET_CODES.map(namesItsCode),
)

export function parseCountryConfigs(content: unknown): CountryConfigs {
  return parseNamed('config.json', countryConfigsSchema, content)
}
