import { z } from 'zod'
import { MARKET_CODES } from './marketCodes'
import { parseNamed } from './parseNamed'

const toggle = z.union([z.boolean(), z.stringbool({ truthy: ['true'], falsy: ['false'] })], {
  error: 'must be true or false',
})
const address = z.url({ protocol: /^https?$/ })
const text = z.string().min(1)
const storeListings = z.object({ ios: text, android: text })

const settingsSchema = z.object({
  MARKETS: z
    .string()
    .default('AU')
    .transform((list) => list.split(','))
    .pipe(z.array(z.enum(MARKET_CODES))),
  BUILD_NUMBER: z.int().positive().default(1),
  ENVIRONMENT: text.optional(),
  IS_E2E: toggle.default(false),
  DEBUG_TRANSLATIONS: toggle.default(false),
  LUNCH_ORDER: toggle.default(false),
  PERSIST_LAST_ROUTE: toggle.default(true),
  APOLLO_RETRY_ENABLED: toggle.default(false),
  IS_SWRVE_SDK_ENABLED: toggle.default(false),

  /** The Australian ordering site, in force until the market configuration has been read. */
  DEFAULT_WEB_UBO_URL: address,
  /** The test ordering site, which serves some markets' offer images outside production. */
  TEST_OFFER_IMAGES_URL: address.optional(),
  /** The marketing-events endpoint. "<client>" stands for the market's entry in `TAGUCHI_CLIENT_DOMAINS`. */
  TAGUCHI_API_URL: text.includes('<client>').default('https://<client>/t/'),
  TAGUCHI_CLIENT_DOMAINS: z.record(text, text).default({}),
  GOOGLE_MAPS_URL: address,
  AZURE_MAPS_URL: address,
  /** Serves the page on which the browser build returns from a sign-in. The issuer itself is a flag. */
  IDENTITY_PROVIDER_URL: address,
  /** The app's public client id at the identity provider. */
  OAUTH_CLIENT_ID: text,
  /** Hosts of payment pages that only work in the system's browser. */
  ADYEN_CHECKOUT_HOSTS: z
    .array(text)
    .default([
      'checkoutshopper-live.adyen.com',
      'checkoutshopper-live-au.adyen.com',
      'checkoutshopper-test.adyen.com',
    ]),
  LINE_PAY_HOSTS: z.array(text).default(['web-pay.line.me']),
  /** A release cannot be built without it. */
  APPLE_PAY_MERCHANT_ID: text.optional(),
  /** Answers `?platform&id&country` with the `version` in that store. Without it no update is announced. */
  STORE_VERSION_URL: address.optional(),
  /** The app's pages in the phone stores. "<id>" stands for the market's app id. */
  APP_STORE_LISTING_URL: text.default('itms-apps://apps.apple.com/id/app/vantaros/id<id>?l=id'),
  PLAY_STORE_LISTING_URL: text.default('market://details?id=<id>'),
  /** Where the outage screen sends a customer to update. Without them, to the market's own listing. */
  OUTAGE_STORE_LISTING_URLS: z.object({ main: storeListings, NZ: storeListings }).optional(),
  /** By market, for the outage screen: a number to call, or the public site that has a store locator. */
  HOTLINE_NUMBERS: z.record(text, text).default({}),
  MARKET_SITE_URLS: z.record(text, address).default({}),
  /** The start of the addresses that the web menu's robot check loads. */
  RECAPTCHA_URL: address.default('https://www.google.com/recaptcha/'),
  /** Where the vendors' stand-ins find the sandbox. A release build has no use for it. */
  SANDBOX_URL: address.default('http://localhost:4100'),
})

export type Settings = z.output<typeof settingsSchema>

export function parseSettings(content: unknown): Settings {
  return parseNamed('settings.json', settingsSchema, content)
}
