/*
 * Runs `openIntent` against a simulated phone and compares, in order, the addresses that phone
 * really opened.
 */
import { phone } from '#test/phone'
import { openIntent } from './openIntent'

/**
 * The fallback is percent-encoded, so its own "&" and "=" survive the splitting into fields and
 * come back decoded.
 */
const PAY =
  'intent://pay/7?a=1#Intent;scheme=wallet;package=example.wallet;S.browser_fallback_url=https%3A%2F%2Fwallet.example%2F%3Fa%3D1%26b%3D2;end'

test.each([
  ['its app', PAY, [], ['wallet://pay/7?a=1']],
  ['the fallback page without the app', PAY, ['wallet'], ['https://wallet.example/?a=1&b=2']],
  ['the store listing last', PAY, ['wallet', 'https'], ['market://details?id=example.wallet']],
  [
    'no private file',
    'intent:///data/token#Intent;scheme=FILE;S.browser_fallback_url=file%3A%2F%2F%2Fa;end',
    [],
    [],
  ],
  ['nothing when it is malformed', 'intent://pay', [], []],
])('an intent opens %s', async (_, url, unhandledSchemes, opened) => {
  phone.unhandledSchemes = unhandledSchemes
  // The answer must agree with the record: true exactly when something was opened.
  expect(await openIntent(url)).toBe(opened.length > 0)
  expect(phone.openedUrls).toEqual(opened)
})
