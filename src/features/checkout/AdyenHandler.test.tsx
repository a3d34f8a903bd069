/*
 * Drives the handler through a small consumer of its context. No web view is mounted, so
 * `webviewRef` stays null and no payment can be passed on.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import noop from 'lodash/noop'
import { Button } from 'react-native'
import { renderInApp } from '#test/renderInApp'
import { useAdyenHandler } from './AdyenContext'
import { AdyenHandler } from './AdyenHandler'

const adyenConfig = {
  clientKey: 'test_KEY',
  paymentMethodsResponse: {
    paymentMethods: [
      { type: 'scheme', name: 'Card' },
      { type: 'applepay', name: 'Apple Pay' },
    ],
  },
}

/**
 * Sends the configuration and asks for the sheet in one press, which leaves no render in between.
 */
function CheckoutWithoutPage({ type = 'scheme' }) {
  const { handleAdyenConfig, start } = useAdyenHandler()
  function openSheet() {
    handleAdyenConfig(JSON.stringify({ type: 'adyen-config', adyenConfig }))
    // Unreadable text must not wipe the configuration just received, or `start` would open
    // nothing.
    handleAdyenConfig('{"type":"adyen-config", broken')
    start(type, noop)
  }
  return <Button title="Open" onPress={openSheet} />
}

test('the Apple Pay sheet is given the merchant that it needs in order to open', async () => {
  await renderInApp(
    <AdyenHandler>
      <CheckoutWithoutPage type="applepay" />
    </AdyenHandler>,
  )
  fireEvent.press(screen.getByRole('button', { name: /open/i }))
  expect(screen.getByRole('heading', { name: 'Apple Pay' })).toBeOnTheScreen()
})

test.each([
  ['Pay', 'noWebView'],
  ['Cancel', 'canceledByShopper'],
])('"%s" with no page to pay in closes the sheet and reports %s', async (name, statusCode) => {
  const { sandbox } = await renderInApp(
    <AdyenHandler>
      <CheckoutWithoutPage />
    </AdyenHandler>,
  )
  // Both cases end in `fail`: "Pay" by way of `submit`, which finds no web view, and "Cancel" by
  // way of `onError`.
  fireEvent.press(screen.getByRole('button', { name: /open/i }))
  fireEvent.press(screen.getByRole('button', { name }))

  expect(screen.queryByLabelText('Card number')).toBeNull()
  // The report is sent without being awaited, so it may come after the sheet has closed.
  await waitFor(() =>
    expect(sandbox.events('UBO.MOBILE.Flow.Error.Generic')[0]?.properties).toMatchObject({ statusCode }),
  )
})
