/*
 * Draws the payment step and sends each method down its own path. Cash is posted to /api/payments
 * straight away, Bank leaves for the outside bank page, and Card waits for the app to collect the
 * card. The first and last then go to the redirect they are given or else to the processing page.
 */
import { ORIGINS } from '../../origins'
import type { SandboxState } from '../../state'
import { html } from '../html'
import { page } from '../page'
import type { Sale } from './findSale'
import { orderSummary } from './orderSummary'

const METHODS = [
  { name: 'Cash', hint: 'Pay when you get your order' },
  { name: 'Card', hint: 'Credit or debit card' },
  { name: 'Bank', hint: 'Approve the payment at your bank' },
]

/**
 * For Card, submitting only posts start-native-payment; the app answers with a native-adyen-submit
 * event, and that calls pay with the encrypted number. The giveUpWaiting promise never resolves,
 * it just rejects after 30 seconds, so the race ends with the server's answer or in the catch,
 * where the button is enabled again.
 */
const script = `
app.post('payment')
app.post({ type: 'adyen-config', adyenConfig: data.adyenConfig })

const query = new URLSearchParams({ basketId: data.basketId })
const giveUpWaiting = () => new Promise((resolve, reject) => setTimeout(reject, 30_000))

async function pay(method, card) {
  $('button').disabled = true
  $('#unsent').hidden = true
  try {
    const payment = app.send('/api/payments', { basketId: data.basketId, method, card })
    const { redirect } = await Promise.race([payment, giveUpWaiting()])
    app.go(redirect ?? '/nativeAppCheckout/processing?' + query)
  } catch {
    // The app keeps the customer here until it hears how the payment has ended.
    app.track('Payment Error', { 'Payment Error Title': 'Not sent', 'Payment Error Code': 'unsent' })
    $('#unsent').hidden = false
    $('button').disabled = false
  }
}

addEventListener('native-adyen-submit', ({ detail }) => pay('Card', detail.encryptedCardNumber))

$('form').onsubmit = (event) => {
  event.preventDefault()
  const method = new FormData(event.target).get('method')
  app.track('Payment Method', { ...data.tracking, 'Payment Method': method })
  if (method === 'Card') app.post({ type: 'start-native-payment', paymentMethodType: 'scheme' })
  else if (method === 'Bank') app.go(data.bank + '?' + query)
  else pay(method)
}
`

/**
 * The processing page reports these same fields with the purchase, which keeps the two events
 * alike.
 */
export const trackingFields = ({ store, header }: Sale) => ({
  'Store Id': store.storeNo,
  'Store Name': store.name,
  'Service Method': header.serviceMethod,
  'Payment Provider': 'Sandbox',
})

export function paymentPage(sale: Sale, state: SandboxState): Response {
  // The comparison with false matters: before any attempt there is no payment, and undefined must
  // not show the refusal notice.
  const wasRefused = state.payments.get(sale.id)?.isApproved === false
  // The amount is given in minor units, except for yen, which has none: 2500 JPY stays 2500 and
  // 19.99 becomes 1999. Rounding is needed because 19.99 * 100 comes out just below 1999 in
  // floating point.
  const adyenConfig = {
    clientKey: 'test_SANDBOXKEY',
    environment: 'test',
    amount: {
      value: Math.round(sale.total * (sale.market.currency === 'JPY' ? 1 : 100)),
      currency: sale.market.currency,
    },
    paymentMethodsResponse: { paymentMethods: [{ type: 'scheme', name: 'Card' }] },
  }
  // The first method starts out checked, so the form has a choice to submit from the beginning.
  const choices = METHODS.map(
    ({ name, hint }, index) =>
      html`<label class="choice">
        <input type="radio" name="method" value="${name}" ${index === 0 && 'checked'} />
        <span>${name}<span class="muted">${hint}</span></span>
      </label>`,
  )

  return page({
    title: 'Payment',
    data: { basketId: sale.id, adyenConfig, bank: `${ORIGINS.outside}/bank`, tracking: trackingFields(sale) },
    script,
    body: html`<section class="card">
        <h1 id="question">How will you pay?</h1>
        ${wasRefused && html`<p class="notice error" role="alert">Your payment was refused. Please try again.</p>`}
        <p id="unsent" class="notice error" role="alert" hidden>
          We could not take your payment. Please try again.
        </p>
        <form>
          <fieldset aria-labelledby="question">${choices}</fieldset>
          <button>Place order · ${sale.formatAmount(sale.total)}</button>
        </form>
      </section>
      ${orderSummary(sale)}`,
  })
}
