import * as fc from 'fast-check'
import { encodeURI as toBase64Url } from 'js-base64'
import { ORIGINS } from '../sandbox/origins'

const SITE = ORIGINS.site

const joined = (...parts: fc.Arbitrary<string>[]) => fc.tuple(...parts).map((texts) => texts.join(''))

const awkwardText = fc.oneof(
  fc.constantFrom(
    '',
    '%',
    '%E0%A4%A',
    '__proto__',
    'constructor',
    '-1',
    '1e99',
    '../..',
    '#',
    '&a=b',
    '"\'`</script>',
  ),
  fc.string({ unit: 'grapheme', maxLength: 8 }),
)

const query = (names: string[], values: string[]) =>
  fc
    .array(
      joined(fc.constantFrom(...names), fc.constant('='), fc.oneof(fc.constantFrom(...values), awkwardText)),
      { maxLength: 3 },
    )
    .map((parameters) => (parameters.length > 0 ? `?${parameters.join('&')}` : ''))

const origin = fc.constantFrom(
  SITE,
  SITE.toUpperCase(),
  `${SITE}0`,
  `${SITE}.evil.test`,
  `${SITE}@evil.test`,
  `https://evil.test/${SITE}`,
  `https://evil.test\\@${new URL(SITE).host}`,
  'https://evil.test',
  'intent://evil.test',
  'bepgenapp://evil.test',
  'javascript://evil.test',
  'http://[',
  '',
)

const path = fc.oneof(
  fc.constantFrom(
    '/nativeAppCheckout/details',
    '/nativeAppCheckout/payment',
    '/nativeAppCheckout/processing',
    '/nativeAppTracker',
    '/menu',
    '/about-us',
    '//evil.test',
  ),
  awkwardText,
)

const EDENRED_SCOPE = 'openid edg-xp-mealdelivery-api offline_access'

/** Addresses on the ordering site, made to look so, and broken. */
export const pageAddress = joined(origin, path, query(['basketId', 'scope', 'next'], [EDENRED_SCOPE, SITE]))

/** Returns from a payment app, and links made to look like one. */
export const paymentLink = joined(
  fc.constantFrom('vantaros://payment', 'vantaros://payment@evil.test/?a=://payment'),
  fc.constant('/nativeAppCheckout/processing'),
  fc.oneof(fc.constantFrom('@evil.test', '/../..//evil.test'), awkwardText),
)

/** Links into the app, with every parameter that it reads. */
export const deepLink = joined(
  fc.constantFrom('vantaros://', `${SITE}/`, '', '://'),
  fc.oneof(fc.constantFrom('tracker', 'login', 'pickup', 'delivery', ''), awkwardText),
  query(
    ['vc', 'vb', 'storeNo', 'pc', 'categoryCode', 'order', 'screen'],
    ['1001', 'MEAL', 'PIZZA.HALFNHALF', 'Menu.Pasta'],
  ),
)

const messageType = fc.constantFrom(
  'adyen-config',
  'start-native-payment',
  'rokt-navigation-request',
  'web-basket-updated',
  'web-menu-loaded',
  'coupon',
  'tracking',
)
const event = fc.constantFrom(
  'purchase',
  'Page View',
  'Payment Error',
  'add_to_cart',
  'LINK_NAVIGATION_REQUEST',
)
const anyJson = fc.jsonValue({ maxDepth: 2 })

/** What a page may post: known words, known types with the wrong contents, and noise. */
export const pageMessage = fc.oneof(
  fc.constantFrom('payment', 'processing', 'tracker', 'details', '{"type":"adyen-config"'),
  awkwardText,
  fc.json({ maxDepth: 2 }),
  fc
    .record(
      {
        type: messageType,
        data: fc.oneof(
          anyJson,
          fc.record({ event, body: fc.record({ url: pageAddress }), Order: anyJson, lines: anyJson }),
        ),
        paymentMethodType: anyJson,
        idToken: anyJson,
        provider: anyJson,
      },
      { requiredKeys: ['type'] },
    )
    .map((message) => JSON.stringify(message)),
)

/** Whether a text holds the secret, in the clear or somewhere inside a base64url record. */
export function reveals(text: string, secret: string): boolean {
  // Base64 spells a text in three ways, by where it starts; the ends also depend on its neighbours.
  const spellings = [0, 1, 2].map((skipped) => toBase64Url(secret.slice(skipped)).slice(0, -2))
  return [secret, ...spellings].some((spelling) => text.includes(spelling))
}
