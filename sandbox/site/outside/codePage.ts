import { html } from '../html'
import { page } from '../page'

export const RIGHT_CODE = '1234'

/** Where a card's bank has its customer confirm a payment. The form posts to the page's own address. */
export function codePage({ wasWrong = false } = {}): Response {
  return page({
    title: 'Confirm your payment',
    brand: 'Lighthouse Bank',
    body: html`<section class="card">
      <h1>Enter the code we sent you</h1>
      ${wasWrong && html`<p class="notice error" role="alert">That code is wrong. Please try again.</p>`}
      <form method="post">
        <label>Code<input name="code" inputmode="numeric" autocomplete="one-time-code" /></label>
        <p class="muted">The sandbox sends no message. The code is ${RIGHT_CODE}.</p>
        <button>Confirm</button>
        <button name="cancel" class="secondary">Cancel</button>
      </form>
    </section>`,
  })
}
