import { ORIGINS } from '../../origins'
import type { Sale } from '../checkout/findSale'
import { html, type Html } from '../html'
import { page } from '../page'

/** What the menu, product and basket pages share: the protocol with the app, and the buttons' actions. */
const script = `
const show = (path) => app.go(path + '?basketId=' + encodeURIComponent(data.basketId))

const actions = {
  menu: ({ categoryCode }) => show(categoryCode ? '/menu/' + categoryCode : '/menu'),
  product: ({ productCode }) => show('/product/' + productCode),
  basket: () => show('/basket'),
  checkout: () => app.post({ type: 'checkout' }),
  login: () => app.post({ type: 'login' }),
  nutrition: () => window.open('${ORIGINS.outside}/nutrition'),
  async add({ productCode }) {
    const sizeCode = $('input[name=size]:checked').value
    const basket = await app.send('/api/basket-lines', { basketId: data.basketId, productCode, sizeCode })
    app.post({ type: 'web-basket-updated', data: basket })
    show('/basket')
  },
}

document.addEventListener('click', ({ target }) => {
  const { dataset } = target.closest('[data-action]') ?? {}
  if (dataset) actions[dataset.action](dataset)
})
addEventListener('native-navigation', ({ detail }) => actions[detail.screen]?.(detail))
addEventListener('native-basket-updated', ({ detail }) => {
  const isStale = typeof detail.total === 'number' && detail.total !== data.total
  if (isStale) location.reload()
})

$('#login').hidden = Boolean(app.bridge.nativeAppLoggedIn || app.bridge.nativeAppAuthToken)
app.post({ type: 'web-menu-loaded' })
`

export function shopPage(sale: Sale, title: string, content: Html): Response {
  const body = html`${content}
    <button class="secondary" data-action="nutrition">Nutrition and allergens</button>
    <button class="secondary" data-action="login" id="login">Log in</button>`
  return page({ title, body, script, data: { basketId: sale.id, total: sale.total } })
}
