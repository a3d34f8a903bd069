import { system } from '#/platform/system'
import type { NavigationState } from '#/platform/web-view/types'
import { correctedAddress, isRestoredPaymentPage, judgeLoad, paymentReturnAddress } from './checkoutAddresses'

const site = 'https://order.example'
const data = { site, basketId: 'b1', fragment: '#bridge' }
const PAYMENT = `${site}/nativeAppCheckout/payment`
const RETURN = 'vantaros://payment/nativeAppCheckout/processing'
const EDENRED = `${PAYMENT}?scope=openid%20edg-xp-mealdelivery-api%20offline_access`

const loading = (url: string): NavigationState => ({
  url,
  loading: true,
  canGoBack: true,
  canGoForward: true,
  navigationType: 'backforward',
})

test.each([
  ['https://checkoutshopper-live.adyen.com/checkoutshopper/checkoutPaymentRedirect?a=1', 'open-outside'],
  ['https://checkoutshopper-live.adyen.com/checkoutshopper/threeDS', 'validate'],
  ['https://web-pay.line.me/web/payment', system.os === 'ios' ? 'open-outside' : 'validate'],
  ['intent://pay#Intent;scheme=wallet;end', 'open-intent'],
  [`${site}.evil.test/nativeAppCheckout/payment`, 'validate'],
  [`${site}@evil.test/nativeAppCheckout/payment`, 'validate'],
  [`${PAYMENT}?broken=%E0#bridge`, 'validate'],
])('a load of %s is judged %s', (address, kind) => expect(judgeLoad(address, data)).toEqual({ kind }))

test.each([
  [PAYMENT, `${PAYMENT}#bridge`],
  [`${PAYMENT}?a=1#anchor`, `${PAYMENT}?a=1#bridge`],
  [EDENRED, `${EDENRED}&basketId=b1#bridge`],
  [`${EDENRED}&basketId=old&code=a+b#state`, `${EDENRED}&code=a+b&basketId=b1#bridge`],
])('%s is replaced, and only once', (asked, address) => {
  expect(judgeLoad(asked, data)).toEqual({ kind: 'load-instead', address })
  expect(judgeLoad(address, data)).toEqual({ kind: 'validate' })
})

test.each([
  [`${PAYMENT}?basketId=old#bridge`, `${PAYMENT}?basketId=b1#bridge`],
  [`${PAYMENT}?basketId=b1`, `${PAYMENT}?basketId=b1#bridge`],
  [`${PAYMENT}?basketId=b1#bridge`, undefined],
  [`${site}/nativeAppTracker?order=1`, undefined],
  ['https://evil.test/nativeAppCheckout/payment', undefined],
])('while %s loads, it is corrected to %s', (address, corrected) =>
  expect(correctedAddress(loading(address), data)).toBe(corrected),
)

test('a placed order’s page keeps its basket while the app has none', () => {
  const address = `${site}/nativeAppCheckout/details?basketId=paid`
  expect(correctedAddress(loading(address), { ...data, basketId: '' })).toBe(`${address}#bridge`)
})

test('only going back to the payment page reloads it', () => {
  const page = loading(`${PAYMENT}?basketId=b1#bridge`)
  expect(isRestoredPaymentPage(page, data)).toBe(true)
  expect(isRestoredPaymentPage({ ...page, navigationType: 'reload' }, data)).toBe(false)
})

test.each([
  [
    'any.app://payment/nativeAppCheckout/processing/x?result=ok#own',
    `${site}/nativeAppCheckout/processing/x?result=ok#bridge`,
  ],
  [`${RETURN}?basketId=b0`, undefined],
  [`${RETURN}?basketId=b0&basketId=b1`, undefined],
  ['vantaros://payment@evil.test/?a=://payment/nativeAppCheckout/processing', undefined],
  [
    `${RETURN}/AU..7%2F1?next=/../a&b=%2e%2e`,
    `${site}/nativeAppCheckout/processing/AU..7%2F1?next=/../a&b=%2e%2e#bridge`,
  ],
  [`${RETURN}/../../nativeAppTracker?order=1`, undefined],
  [`${RETURN}/%2e%2E/.%2e/nativeAppTracker?order=1`, undefined],
  [`${RETURN}//..\\..\\..\\nativeAppTracker?order=1`, undefined],
  [`${RETURN}/..%2f..%2fnativeAppTracker?order=1`, undefined],
  [`${RETURN}/.\t./%2\ne./nativeAppTracker?order=1`, undefined],
])('the link %s returns to %s', (link, address) => expect(paymentReturnAddress(link, data)).toBe(address))
