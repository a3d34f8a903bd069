/*
 * Shows a spinner while its script asks the server to place the order, then moves on by the
 * answer. A redirect is followed first, an order id leads to the tracker, and neither means the
 * payment was refused and leads back to the payment page.
 */
import type { SandboxState } from '../../state'
import { html } from '../html'
import { page } from '../page'
import type { Sale } from './findSale'
import { trackingFields } from './paymentPage'

/**
 * The purchase is tracked only once an order id is there. Replacing the history entry keeps the
 * back button from returning here and sending the order again. If the request itself fails, the
 * app is told with an error message.
 */
const script = `
app.post('processing')

app.send('/api/orders', { basketId: data.basketId }).then(
  ({ orderId, redirect }) => {
    if (redirect) {
      app.go(redirect)
    } else if (orderId) {
      app.track('purchase', data.purchase)
      app.go('/nativeAppTracker?' + new URLSearchParams({ order: orderId }), { replace: true })
    } else {
      app.track('Payment Error', { 'Payment Error Title': 'Refused', 'Payment Error Code': 'refused' })
      app.go('/nativeAppCheckout/payment?' + new URLSearchParams({ basketId: data.basketId }), { replace: true })
    }
  },
  () => app.post('error'),
)
`

function purchaseOf(sale: Sale, method: string | undefined) {
  // Products inside vouchers are lifted out, so they are listed beside the ordinary lines.
  const products = sale.basket.lines.flatMap((line) =>
    line.type === 'BasketLine' ? [line] : line.items.flatMap(({ lines }) => lines),
  )
  // The price is per piece, so a line of 2 that costs 30 is reported as 15 each.
  return {
    Order: {
      Id: sale.id,
      Affiliation: sale.store.storeNo,
      Revenue: sale.total,
      Currency: sale.market.currency,
      Products: products.map(({ productCode, media, totalPrice, quantity }) => ({
        id: productCode,
        name: media.name,
        price: (totalPrice ?? 0) / quantity,
        quantity,
      })),
    },
    Payment: { ...trackingFields(sale), 'Payment Method': method },
  }
}

export function processingPage(sale: Sale, state: SandboxState): Response {
  return page({
    title: 'Placing your order',
    data: { basketId: sale.id, purchase: purchaseOf(sale, state.payments.get(sale.id)?.method) },
    script,
    body: html`<section class="card centred">
      <div class="spinner"></div>
      <h1>Placing your order</h1>
      <p class="muted">This only takes a moment.</p>
    </section>`,
  })
}
