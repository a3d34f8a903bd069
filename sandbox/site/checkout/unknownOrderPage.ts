import { html } from '../html'
import { page } from '../page'

/** A checkout without its basket cannot go on, and tells the app so; a tracker just has nothing to show. */
export function unknownOrderPage({ isFatal }: { isFatal: boolean }): Response {
  return page({
    title: 'Order not found',
    script: isFatal ? "app.post('error')" : '',
    body: html`<section class="card centred">
      <h1>We can't find that order</h1>
      <p class="muted">The sandbox forgets its baskets and orders when it restarts.</p>
    </section>`,
  })
}
