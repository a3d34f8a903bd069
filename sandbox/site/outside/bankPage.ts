import type { Sale } from '../checkout/findSale'
import { html } from '../html'
import { page } from '../page'

export function bankPage(sale: Sale): Response {
  const answer = (choice: string) => `/bank/${choice}?basketId=${encodeURIComponent(sale.id)}`

  return page({
    title: 'Approve a payment',
    brand: 'Lighthouse Bank',
    body: html`<section class="card">
      <h1>Approve this payment?</h1>
      <p class="row"><span>To</span><span>Vantaro's ${sale.store.name}</span></p>
      <p class="row total"><span>Amount</span><span>${sale.formatAmount(sale.total)}</span></p>
      <a class="button" href="${answer('approve')}">Approve</a>
      <a class="button secondary" href="${answer('decline')}">Decline</a>
    </section>`,
  })
}
