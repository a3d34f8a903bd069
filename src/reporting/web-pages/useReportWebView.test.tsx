/*
 * Runs the web view reporter inside a rendered app and checks what reaches the sandbox. A small
 * component hands the hook's result to the test, and openPage wraps it with helpers that post a
 * tracking message and wait for the resulting event. The tests cover which messages are taken, how
 * they are translated and what is left out of addresses.
 */
import { waitFor } from '@testing-library/react-native'
import { useEffect } from 'react'
import { renderInApp } from '#test/renderInApp'
import { useAnalyticsSetup } from '../senders/useAnalyticsSetup'
import { reportWebViewError } from './reportWebViewError'
import { useReportWebView } from './useReportWebView'

type Reporter = ReturnType<typeof useReportWebView>

function Page({ onReady }: { onReady: (reporter: Reporter) => void }) {
  useAnalyticsSetup()
  const reporter = useReportWebView()
  // Without a dependency list this runs after each render, so the last call holds the newest
  // reporter.
  useEffect(() => onReady(reporter))
  return null
}

async function openPage(flags = {}) {
  const onReady = jest.fn<undefined, [Reporter]>()
  const { sandbox } = await renderInApp(<Page onReady={onReady} />, { flags })
  const reporter = onReady.mock.lastCall?.[0]
  if (!reporter) throw new Error('The page was not drawn')

  return {
    sandbox,
    ...reporter,
    // Posts an event as a page would, as JSON text; the fields lie beside the event name in data.
    track: (event: string, fields = {}) =>
      reporter.reportWebView(JSON.stringify({ type: 'tracking', data: { event, ...fields } }), {
        authLocation: 'basket',
      }),
    // Looks at the latest event of that name and compares just the given properties, retrying
    // until they match.
    expectEvent: (name: string, properties: object) =>
      waitFor(() => expect(sandbox.events(name).at(-1)?.properties).toMatchObject(properties)),
  }
}

const ORDER = {
  Products: [{ id: 'P1', price: '9.5', quantity: 1 }],
  Id: 'o1',
  Affiliation: 7,
  Revenue: 9.5,
  Currency: 'AUD',
}

test('takes only tracking messages that it can report', async () => {
  const { reportWebView, track } = await openPage()

  // Each is refused for its own reason: no JSON, another type, an order without Payment, no store
  // id, no message code, and an address that is no URL.
  const answers = await Promise.all([
    reportWebView('processing'),
    reportWebView('{"type":"adyen-config"}'),
    track('purchase', { Order: ORDER }),
    track('Payment Method'),
    track('Validation Message'),
    track('Page View', { 'Full Page Url': 'nowhere' }),
  ])
  expect(answers).not.toContain(true)
  // Names without a report still count as dealt with, including 'constructor', which objects
  // inherit.
  expect(
    await Promise.all([track('EE - Checkout'), track('Unheard of'), track('constructor')]),
  ).not.toContain(false)
})

test("turns the pages' events into the app's own", async () => {
  const { track, expectEvent } = await openPage({ UniversalAuthentication: true })

  // Sent under the older name, yet reported as a purchase; the store number 7 arrives as '7'.
  await track('EE - Purchase', { Order: ORDER, Payment: { 'Store Name': 'Fig Lane' } })
  await expectEvent('UBO.MOBILE.Flow.Checkout.Purchase', {
    transaction_id: 'o1',
    store_id: '7',
    store_name: 'Fig Lane',
  })
  await expectEvent('Purchase', { value: 9.5, currency: 'AUD' })

  // The query says 'menu', whose pattern stands before the basket's, so the name is right only if
  // the path alone is tested.
  await track('Page View', { 'Full Page Url': 'https://example.com/basket?from=menu' })
  await expectEvent('screenview', { screenname: 'Web Basket', screenclass: 'web-basket' })

  // The source is given here and expected with the outcome below, which does not name it.
  await track('Voucher Code Entered', { 'Voucher Code Source': 'CouponBox' })
  await track('Voucher Code Processed', { 'Voucher Code': 'X', 'Voucher Declined Reason': 'Expired' })
  await expectEvent('voucher_code_processed', {
    voucher_source: 'CouponBox',
    voucher_declined_reason: 'Expired: Expired',
  })

  await track('Quick Signup Account Login Success', { 'User Id': 'c1', login_method: 'Google' })
  await expectEvent('quick_signup_account_login_success', {
    app_user_id: 'c1',
    login_location: 'basket',
    user_properties: { login_method: 'Google' },
  })
})

test('reports no address with its query or fragment, where secrets travel', async () => {
  const { sandbox, reportWebViewLoadRequest, expectEvent } = await openPage()
  const url = 'https://example.com/login'

  reportWebViewLoadRequest(`${url}?otp=secret#secret`, true)
  // Called without an event, so the address given up front is the one reported.
  reportWebViewError('WebviewRedirectToInvalidUrl', `${url}?otp=secret#secret`)()
  reportWebViewError('FailToOpenWebView.Login')({
    url: `${url}?otp=secret#secret`,
    domain: 'network',
    code: -2,
  })

  await expectEvent('webview_load_request', { url, shouldLoad: true })
  await expectEvent('UBO.MOBILE.Flow.Error.Generic', { url, errorDomain: 'network', errorCode: -2 })
  expect(JSON.stringify(sandbox.events())).not.toContain('secret')
})
