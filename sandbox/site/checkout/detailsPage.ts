/*
 * Draws the checkout step that asks who the order is for, filled in from what was entered before,
 * the customer's account or a made-up guest, in that order. On submit the script stores the
 * contact under the basket's id and moves on to the payment page.
 */
import type { SandboxState } from '../../state'
import { html } from '../html'
import { page } from '../page'
import type { Sale } from './findSale'
import { orderSummary } from './orderSummary'

const GUEST = { name: 'Alex Guest', email: 'alex@example.com', phoneNumber: '0491 570 006' }

/**
 * The login button shows only when UniversalAuthentication is on and the bridge has neither a
 * login nor a token. Saving is awaited before moving on; a failed answer makes app.send throw, so
 * the customer stays on this page.
 */
const script = `
app.post('details')

const { nativeAppStartupData, nativeAppLoggedIn, nativeAppAuthToken } = app.bridge
$('#log-in').hidden = !nativeAppStartupData?.features.UniversalAuthentication || Boolean(nativeAppLoggedIn || nativeAppAuthToken)
$('#log-in').onclick = () => app.post('login')

$('form').onsubmit = async (event) => {
  event.preventDefault()
  await app.send('/api/contacts', { basketId: data.basketId, ...Object.fromEntries(new FormData(event.target)) })
  app.go('/nativeAppCheckout/payment?' + new URLSearchParams({ basketId: data.basketId }))
}
`

/** The form is filled in beforehand, so that trying the app takes no typing. */
export function detailsPage(sale: Sale, state: SandboxState): Response {
  // The basket keeps its id when a session ends, and the next person must not read what was entered in it.
  const entered = state.contacts.get(sale.id)
  const known = state.data.customers.find(({ id }) => id === sale.customerId) ?? GUEST
  // If Mia enters her details while signed in and her session then ends, the sale has no
  // customerId, the ids differ and the guest is shown. Details entered by a guest still match for
  // a guest, as both ids are undefined.
  const contact = entered && entered.customerId === sale.customerId ? entered : known

  return page({
    title: 'My details',
    data: { basketId: sale.id },
    script,
    body: html`<section class="card">
        <h1>Who is it for?</h1>
        <button id="log-in" class="secondary" hidden>Log in</button>
        <form>
          <label>Name<input name="name" autocomplete="name" required value="${contact.name}" /></label>
          <label
            >Email<input name="email" type="email" autocomplete="email" required value="${contact.email}"
          /></label>
          <label
            >Phone<input
              name="phoneNumber"
              type="tel"
              autocomplete="tel"
              required
              value="${contact.phoneNumber}"
          /></label>
          <button>Continue to payment</button>
        </form>
      </section>
      ${orderSummary(sale)}`,
  })
}
