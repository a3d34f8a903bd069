import { z } from 'zod'
// Relative, because the native configuration loads this file without the bundler's aliases.
import { MARKET_CODES } from '../settings/marketCodes'
import { parseNamed } from '../settings/parseNamed'

const address = z.url({ protocol: /^https?$/ })
const locale = z.string().regex(/^[a-z]{2,3}(-\w+)*$/, 'must be a locale such as "en-AU"')
const digits = z.string().regex(/^\d*$/, 'must be a whole number, written as text')

const countryConfigSchema = z.object({
  FEATURE_TOGGLE_SERVICE_KEY: z.string(),
  GRAPH_URL: address,
  WEB_UBO_URL: address,
  TRANSLATIONS_LOAD_PATH: address.regex(/^(?=.*\{\{lng\}\})(?=.*\{\{ns\}\})/, 'must hold {{lng}} and {{ns}}'),
  ONE_TRUST_DOMAIN_IDENTIFIER_IOS: z.string(),
  ONE_TRUST_DOMAIN_IDENTIFIER_ANDROID: z.string(),
  NEW_RELIC_APP_KEY: z.string(),
  LOCALE_DEFAULT: locale.or(z.literal('')),
  FACEBOOK_ID: z.string(),
  FACEBOOK_CLIENT_TOKEN: z.string(),
  APPLEID_REDIRECT_URI: z.string().default(''),
  ONE_TRUST_STORAGE_LOCATION: z.string(),
  APPLEID_CLIENTID: z.string().default(''),
  CURRENCY_CODE: z.string().regex(/^[A-Z]{3}$/, 'must be three capital letters'),
  CURRENCY_FORMAT_LOCALE: locale.or(z.literal('')),
  LANGUAGES: z.string().regex(/^([\w-]+(,[\w-]+)*)?$/, 'must be language codes separated by commas'),
  COUNTRY: z.string(),
  ANDROID_APP_ID: z.string(),
  IOS_APP_ID: z.string(),
  GOOGLE_MAPS_API_KEY: z.string(),
  GOOGLE_PLACES_DELIVERY_TYPES: z.string(),
  GOOGLE_PLACES_PICKUP_TYPES: z.string(),
  APKTOOL_PACKAGENAME: z.string(),
  APP_GROUP_IDENTIFIER: z.string(),
  IOS_BUNDLE_ID: z.string(),
  APPINSIGHTS_CONNECTION_STRING: z.string().optional(),
  AZURE_MAPS_SUBSCRIPTION_KEY: z.string(),

  CURRENCY_SYMBOL_OVERRIDE: z.string().optional(),
  CURRENCY_DECIMAL_DIGITS_OVERRIDE: digits.optional(),
  DELIVERY_SEARCH_AVG_CHARACTERS: digits.optional(),
  GOOGLE_MAP_ID_DELIVERY_SEARCH: z.string().optional(),
  NON_UBO_ORDER_SITE_URL: z.string().optional(),
})

const countryConfigsSchema = z.record(z.string(), countryConfigSchema).superRefine((configs, context) => {
  for (const [code, { COUNTRY }] of Object.entries(configs)) {
    if (!MARKET_CODES.some((known) => known === code)) {
      context.addIssue({ code: 'custom', path: [code], message: 'is not a market code' })
    } else if (COUNTRY !== code) {
      context.addIssue({ code: 'custom', path: [code, 'COUNTRY'], message: `must be "${code}"` })
    }
  }
})

export type CountryConfig = z.output<typeof countryConfigSchema>

/** The market records, by market code. */
export type CountryConfigs = Record<string, CountryConfig>

export function parseCountryConfigs(content: unknown): CountryConfigs {
  return parseNamed('config.json', countryConfigsSchema, content)
}
