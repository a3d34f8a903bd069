/*
 * Serves one fixed page of allergen advice on the outside origin. The body is built once, when the
 * module loads, and each request wraps that same body in a new page.
 */
import { ORIGINS } from '../origins'
import { html } from '../site/html'
import { page } from '../site/page'
import type { Route } from './route'

const body = html`<section class="card">
  <h1>Nutrition and allergens</h1>
  <p>Every crust but Gluten Free contains gluten, and all cheese but Vegan Cheese contains milk.</p>
  <p>Prawns are prepared in the same kitchen as everything else, so any dish may hold traces of them.</p>
  <p class="muted">Tell the store about an allergy before you order.</p>
</section>`

export const nutritionRoutes: Route[] = [
  {
    origin: ORIGINS.outside,
    path: '/nutrition',
    handle: () => page({ title: 'Nutrition and allergens', body }),
  },
]
