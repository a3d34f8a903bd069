/*
 * Answers for the ordering site on the web while the app is out of use: one fixed page points
 * people to the stores, and its link lands on the second route, which lists them from the sandbox
 * data.
 */
import { ORIGINS } from '../origins'
import { html } from '../site/html'
import { page } from '../site/page'
import type { Route } from './route'

const detour = html`<section class="card centred">
  <h1>Order on the web</h1>
  <p>We are working on the app. Our stores are open as usual in the meantime.</p>
  <a class="button" href="/public/stores">Find a store</a>
</section>`

export const outageRoutes: Route[] = [
  {
    origin: ORIGINS.site,
    path: '/oops-app',
    handle: () => page({ title: 'Order on the web', brand: "Vantaro's", body: detour }),
  },
  // One store locator stands for those of all the markets' public sites.
  {
    origin: ORIGINS.site,
    path: /^\/public\/.+$/,
    // The rest of the address plays no part, so /public/stores and /public/au/menu both give the
    // full list.
    handle(_request, { data }) {
      const body = html`<section class="card">
        <h1>Our stores</h1>
        ${data.stores.map(
          ({ name, address }) =>
            html`<p class="row"><span>${name}</span><span class="muted">${address.market}</span></p>`,
        )}
      </section>`
      return page({ title: 'Our stores', brand: "Vantaro's", body })
    },
  },
]
