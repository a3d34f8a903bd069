import { z } from 'zod'
import { MARKET_CODES } from './marketCodes'
import { parseNamed } from './parseNamed'

const toggle = z.union([z.boolean(), z.stringbool({ truthy: ['true'], falsy: ['false'] })], {
  error: 'must be true or false',
})
const address = z.url({ protocol: /^https?$/ })
const text = z.string().min(1)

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
  IDENTITY_PROVIDER_URL: address,
  /** Where the vendors' stand-ins find the sandbox. A release build has no use for it. */
  SANDBOX_URL: address.default('http://localhost:4100'),
})

export type Settings = z.output<typeof settingsSchema>

export function parseSettings(content: unknown): Settings {
  return parseNamed('settings.json', settingsSchema, content)
}
