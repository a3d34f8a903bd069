/*
 * Draws the login and registration pages from one template, with FORMS supplying what differs. The
 * page's script sends the form to the chosen endpoint, shows a problem if one comes back, and
 * otherwise tracks the success and posts the idToken to the app.
 */
import { html } from '../html'
import { page } from '../page'
import { legalLinks, loginFields, registrationFields } from './fields'

const FORMS = {
  login: {
    route: '/nativeAppLogin',
    endpoint: '/api/login',
    heading: 'Welcome back',
    fields: loginFields,
    action: 'Log in',
    other: html`New here? <a href="/nativeAppCreateAccount/">Create an account</a>`,
    successEvent: 'Quick Signup Account Login Success',
  },
  register: {
    route: '/nativeAppCreateAccount',
    endpoint: '/api/register',
    heading: 'Pull up a chair',
    fields: registrationFields,
    action: 'Create account',
    other: html`Been here before? <a href="/nativeAppLogin/">Log in</a>`,
    successEvent: 'Quick Signup Account Creation Success',
  },
}

/**
 * The route is posted once on load without a token and again with one after a success. A provider
 * button only tells the app which provider was picked. The answer returns later as a window
 * message, which must come from the page's own origin and mention providerToken before it is
 * parsed, so other messages never reach JSON.parse. It then takes the same path through submit as
 * the form does.
 */
const script = `
app.post({ route: data.route })

async function submit(endpoint, request, method) {
  const { idToken, customerId, problem } = await app.send(endpoint, request)
  $('.error').textContent = problem ?? ''
  $('.error').hidden = !problem
  if (problem) return
  app.track(data.successEvent, { 'User Id': customerId, login_method: method, signup_method: method })
  app.post({ route: data.route, idToken })
}

$('form').onsubmit = (event) => {
  event.preventDefault()
  submit(data.endpoint, Object.fromEntries(new FormData(event.target)), 'Email')
}

for (const button of document.querySelectorAll('[data-provider]')) {
  button.onclick = () => app.post({ provider: button.dataset.provider })
}

addEventListener('message', (event) => {
  if (event.origin !== location.origin || !String(event.data).includes('"providerToken"')) return
  const answer = JSON.parse(event.data)
  submit('/api/social-login', answer, answer.provider)
})
`

export function signInPage(form: keyof typeof FORMS): Response {
  // What remains in data is the route, endpoint and successEvent, which are the values the script
  // reads. The rest goes into the markup.
  const { heading, fields, action, other, ...data } = FORMS[form]

  return page({
    title: action,
    data,
    script,
    body: html`<section class="card">
        <h1>${heading}</h1>
        <p class="notice error" role="alert" hidden></p>
        <form>${fields}<button>${action}</button></form>
        <p>${other}</p>
      </section>
      <section class="card">
        ${['Apple', 'Google', 'Facebook'].map(
          (provider) =>
            html`<button class="secondary" data-provider="${provider}">Continue with ${provider}</button>`,
        )}
        ${legalLinks}
      </section>`,
  })
}
