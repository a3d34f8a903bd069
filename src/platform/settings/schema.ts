import * as v from 'valibot'
import { MARKET_CODES } from './marketCodes'
import { parseNamed } from './parseNamed'

/** Typed as text, because any text may be looked up in a table of markets. */
export const marketCode: v.GenericSchema<string> = v.picklist(MARKET_CODES, 'is not a market code')
export const text = v.pipe(v.string(), v.nonEmpty('must not be empty'))
export const address = v.pipe(
  v.string(),
  v.trim(),
  v.regex(/^https?:\/\//i, 'must start with "https://" or "http://"'),
  v.url('must be an address'),
)
export const positiveInteger = v.pipe(
  v.number(),
  v.check((value) => Number.isSafeInteger(value) && value > 0, 'must be a whole number above zero'),
)
const toggle = v.pipe(
  v.unknown(),
  v.parseBoolean({ truthy: [true, 'true'], falsy: [false, 'false'] }, 'must be true or false'),
)
const storeListings = v.object({ ios: text, android: text })

const settingsSchema = v.object({
  MARKETS: v.pipe(
    v.optional(v.string(), 'AU'),
    v.transform((list) => list.split(',')),
    v.array(v.picklist(MARKET_CODES)),
  ),
  BUILD_NUMBER: v.optional(positiveInteger, 1),
  ENVIRONMENT: v.optional(text),
  IS_E2E: v.optional(toggle, false),
  DEBUG_TRANSLATIONS: v.optional(toggle, false),
  LUNCH_ORDER: v.optional(toggle, false),
  PERSIST_LAST_ROUTE: v.optional(toggle, true),
  APOLLO_RETRY_ENABLED: v.optional(toggle, false),
  IS_SWRVE_SDK_ENABLED: v.optional(toggle, false),

  /** The Australian ordering site, in force until the market configuration has been read. */
  DEFAULT_WEB_UBO_URL: address,
  /** The test ordering site, which serves some markets' offer images outside production. */
  TEST_OFFER_IMAGES_URL: v.optional(address),
  /** The marketing-events endpoint. "<client>" stands for the market's entry in `TAGUCHI_CLIENT_DOMAINS`. */
  TAGUCHI_API_URL: v.optional(
    v.pipe(text, v.includes('<client>', 'must hold <client>')),
    'https://<client>/t/',
  ),
  TAGUCHI_CLIENT_DOMAINS: v.optional(v.record(marketCode, text), {}),
  GOOGLE_MAPS_URL: address,
  AZURE_MAPS_URL: address,
  /** Serves the page on which the browser build returns from a sign-in. The issuer itself is a flag. */
  IDENTITY_PROVIDER_URL: address,
  /** The app's public client id at the identity provider. */
  OAUTH_CLIENT_ID: text,
  /** Hosts of payment pages that only work in the system's browser. */
  ADYEN_CHECKOUT_HOSTS: v.optional(v.array(text), [
    'checkoutshopper-live.adyen.com',
    'checkoutshopper-live-au.adyen.com',
    'checkoutshopper-test.adyen.com',
  ]),
  LINE_PAY_HOSTS: v.optional(v.array(text), ['web-pay.line.me']),
  /** A release cannot be built without it. */
  APPLE_PAY_MERCHANT_ID: v.optional(text),
  /** Answers `?platform&id&country` with the `version` in that store. Without it no update is announced. */
  STORE_VERSION_URL: v.optional(address),
  /** The app's pages in the phone stores. "<id>" stands for the market's app id. */
  APP_STORE_LISTING_URL: v.optional(text, 'itms-apps://apps.apple.com/id/app/vantaros/id<id>?l=id'),
  PLAY_STORE_LISTING_URL: v.optional(text, 'market://details?id=<id>'),
  /** Where the outage screen sends a customer to update. Without them, to the market's own listing. */
  OUTAGE_STORE_LISTING_URLS: v.optional(v.object({ main: storeListings, NZ: storeListings })),
  /** By market, for the outage screen: a number to call, or the public site that has a store locator. */
  HOTLINE_NUMBERS: v.optional(v.record(marketCode, text), {}),
  MARKET_SITE_URLS: v.optional(v.record(marketCode, address), {}),
  /** The start of the addresses that the web menu's robot check loads. */
  RECAPTCHA_URL: v.optional(address, 'https://www.google.com/recaptcha/'),
  /** Where the vendors' stand-ins find the sandbox. A release build has no use for it. */
  SANDBOX_URL: v.optional(address, 'http://localhost:4100'),
})

export type Settings = v.InferOutput<typeof settingsSchema>

export function parseSettings(content: unknown): Settings {
  return parseNamed('settings.json', settingsSchema, content)
}
