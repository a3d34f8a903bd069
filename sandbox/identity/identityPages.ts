/*
 * Renders the identity provider's pages: one form for each journey, and the page that returns the
 * customer to the app. `journeyPage` looks the journey up in `FORMS` and puts its title, fields
 * and button into a shared layout.
 */
import { emailField, loginFields, passwordField, registrationFields } from '../site/account/fields'
import { html } from '../site/html'
import { page } from '../site/page'

const BRAND = 'Vantaro’s ID'

/**
 * `fields` is a function so that a form can be built around the email at hand; login and
 * registration ignore it.
 */
const FORMS = {
  login: { title: 'Welcome back', fields: () => loginFields, action: 'Log in' },
  register: { title: 'Pull up a chair', fields: () => registrationFields, action: 'Create account' },
  updatePassword: {
    title: 'Choose a new password',
    fields: (email?: string) => [emailField(email), passwordField('New password')],
    action: 'Change password',
  },
  deleteAccount: {
    title: 'Confirm that it’s you',
    fields: (email?: string) => [emailField(email), passwordField()],
    action: 'Delete for good',
  },
}

/**
 * Derived from `FORMS`, so a new form there becomes a valid journey without a second list to
 * update.
 */
export type Journey = keyof typeof FORMS

/** The form posts to the authorization request's own address. */
export function journeyPage(
  journey: Journey,
  { email, problem }: { email?: string; problem?: string },
): Response {
  const { title, fields, action } = FORMS[journey]
  return page({
    title,
    brand: BRAND,
    body: html`<section class="card">
      <h1>${title}</h1>
      ${problem && html`<p class="notice error" role="alert">${problem}</p>`}
      <form method="post">${fields(email)}<button>${action}</button></form>
    </section>`,
  })
}

/** Stands in for the app's own scheme in the browser build. The code is worthless without its verifier. */
export function backToAppPage(): Response {
  // The script hands the page's full address, query included, to the window that embeds it.
  return page({
    title: 'Back to the app',
    brand: BRAND,
    body: html`<section class="card centred"><div class="spinner"></div></section>`,
    script: `parent.postMessage(location.href, '*')`,
  })
}
