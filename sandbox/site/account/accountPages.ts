/*
 * Builds the account pages as a table of paths, each with a function that draws its page. The
 * server sends the same page to everyone with its card hidden. In the browser, the framing script
 * sends the bridge's token to /api/account, fills in the form from the customer that comes back,
 * runs the page's own script and then shows the card. Without a customer it posts
 * invalid-webview-token and the card stays hidden.
 */
import { POINTS_PER_PIZZA } from '../../data/customers'
import { html, type Html } from '../html'
import { page } from '../page'
import { emailField, legalLinks, nameField, passwordField, phoneField } from './fields'

/**
 * The script is optional: a page without one still goes through the customer check, since the
 * frame is added in any case.
 */
type AccountPage = { title: string; content: Html; script?: string }

// Only the page can tell who is signed in, as the token never reaches the server with the address.
const frame = (script: string) => `
const token = app.bridge.nativeAppAuthToken
const usesIdentityProvider = app.bridge.nativeAppStartupData?.features.ForgeRockIdentityProvider

function say(text) {
  $('[role=status]').textContent = text
  $('[role=status]').hidden = false
}

function onSubmit(act) {
  $('form').onsubmit = (event) => {
    event.preventDefault()
    act(Object.fromEntries(new FormData(event.target)))
  }
}

app.send('/api/account', { token }).then(({ customer }) => {
  if (!customer) return app.post('invalid-webview-token')
  for (const input of document.querySelectorAll('input[name]')) input.value ||= customer[input.name] ?? ''
  ${script}
  $('.card').hidden = false
})
`

/**
 * These are left empty on purpose, because the frame only fills inputs that have no value yet,
 * taking each value from the customer field with the input's name.
 */
const contactFields = [nameField(), emailField(), phoneField()]

/**
 * Each script is pasted into the callback that receives the customer, so it can use customer,
 * token, usesIdentityProvider, say and onSubmit, and it runs before the card is shown. The terms
 * checkbox has no name and so is absent from the form's fields, which is why the completion script
 * adds termsAndConditionsAccepted itself. With an identity provider, changing the password and
 * deleting the account are handed to the app by a message. Points short of one pizza round down to
 * 0, which disables the redeem button.
 */
const PAGES: Record<string, AccountPage> = {
  '/nativeAppProfileCompletion': {
    title: 'A few details are missing',
    content: html`<p>The store needs them to reach you about an order.</p>
      <form>
        ${contactFields}
        <label class="choice"><input type="checkbox" required />I accept the terms and conditions</label>
        <button>Save and continue</button>
      </form>
      ${legalLinks}`,
    script: `onSubmit(async (fields) => {
      await app.send('/api/account/update', { token, ...fields, termsAndConditionsAccepted: true })
      app.post('profile-completion-successful')
    })`,
  },
  '/nativeAppMyAccount/details': {
    title: 'How we reach you',
    content: html`<form>${contactFields}<button>Save</button></form>`,
    script: `onSubmit(async (fields) => {
      await app.send('/api/account/update', { token, ...fields })
      say('Your details are saved.')
    })`,
  },
  '/nativeAppMyAccount/password': {
    title: 'Change your password',
    content: html`<p>Pick one that you use nowhere else.</p>
      <form>${passwordField('New password')}<button>Change password</button></form>`,
    script: `$('label').hidden = usesIdentityProvider
      onSubmit(() => (usesIdentityProvider ? app.post('update-oauth-password') : say('Your password is changed.')))`,
  },
  '/nativeAppMyAccount/payment-details': {
    title: 'Saved cards',
    content: html`<p class="muted">You have no saved cards.</p>`,
  },
  '/nativeAppMyAccount/invoice': {
    title: 'Get an invoice by email',
    content: html`<form>
      <label>Order ID<input name="orderId" required /></label>
      <p class="muted">You’ll find it under More, then Order IDs.</p>
      ${emailField()}<button>Send invoice</button>
    </form>`,
    script: `onSubmit(({ email }) => say('Your invoice is on its way to ' + email + '.'))`,
  },
  '/nativeAppMyAccount/my-rewards': {
    title: 'Your rewards',
    content: html`<p class="row">Points<strong id="points"></strong></p>
      <p class="row">Free pizzas<strong id="pizzas"></strong></p>
      <p class="muted">Every ${POINTS_PER_PIZZA} points make a free pizza.</p>
      <button>Redeem a free pizza</button>`,
    script: `const pizzas = Math.floor((customer.points ?? 0) / ${POINTS_PER_PIZZA})
      $('#points').textContent = customer.points ?? 0
      $('#pizzas').textContent = pizzas
      $('button').disabled = pizzas === 0
      $('button').onclick = () => app.post({ type: 'coupon' })`,
  },
  '/nativeAppMyAccount/delete': {
    title: 'Delete your account?',
    content: html`<p>Your saved addresses, vouchers and points go with it. This can’t be undone.</p>
      <button>Delete my account</button>`,
    script: `$('button').onclick = async () => {
      if (usesIdentityProvider) return app.post('delete-oauth-account')
      await app.send('/api/account/delete', { token })
      app.post('delete-account-successful')
    }`,
  },
}

/** The pages for a signed-in customer, each with its path. */
export const accountPages = Object.entries(PAGES).map(([path, { title, content, script = '' }]) => ({
  path,
  // The hidden attribute on the card matters: the frame removes it as its last step, so details
  // don't appear before the customer is known.
  draw: () =>
    page({
      title,
      script: frame(script),
      body: html`<section class="card" hidden>
        <h1>${title}</h1>
        <p class="notice" role="status" hidden></p>
        ${content}
      </section>`,
    }),
}))
