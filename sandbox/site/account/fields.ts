/*
 * Holds the form fields that the account pages share, and the ready-filled sets for logging in and
 * registering. An input's name is its key in the submitted form data and also the customer field
 * that the account pages fill it from, so renaming one breaks both.
 */
import { ORIGINS } from '../../origins'
import { html } from '../html'

export const nameField = (value = '') =>
  html`<label>Name<input name="name" autocomplete="name" required value="${value}" /></label>`

export const emailField = (value = '') =>
  html`<label>Email<input name="email" type="email" autocomplete="email" required value="${value}" /></label>`

export const phoneField = (value = '') =>
  html`<label
    >Phone<input name="phoneNumber" type="tel" autocomplete="tel" required value="${value}"
  /></label>`

/** It has no name, so what is typed into it goes nowhere. */
export const passwordField = (label = 'Password') =>
  html`<label>${label}<input type="password" required value="anything" /></label>`

// The forms are filled in beforehand, so that trying the app takes no typing.

export const loginFields = html`${emailField('mia@example.com')} ${passwordField()}
  <p class="muted">Try mia@, leo@ or sam@example.com, with any password.</p>`

/**
 * A browser submits a checkbox only when it is ticked, so an unticked joinsRewards is missing from
 * the request instead of being false.
 */
export const registrationFields = html`${nameField('Noor Haddad')} ${emailField('noor@example.com')}
  ${phoneField('0491 570 157')} ${passwordField()}
  <label class="choice"
    ><input type="checkbox" name="joinsRewards" checked />Earn points towards free pizzas</label
  >`

export const legalLinks = html`<p class="muted">
  Read our <a href="${ORIGINS.outside}/legal/terms">Terms &amp; Conditions</a> and
  <a href="${ORIGINS.outside}/legal/privacy">Privacy Policy</a>.
</p>`
