import * as v from 'valibot'
import { formatProductCode } from '../../src/ordering/menu/menuCodes'
import { productsOf } from '../chain/productsOf'
import { POINTS_PER_PIZZA } from '../data/customers'
import type { Product } from '../data/products'
import { ORIGINS } from '../origins'
import { priceBasket } from '../pricing/priceBasket'
import { findSale, type Sale } from '../site/checkout/findSale'
import { unknownOrderPage } from '../site/checkout/unknownOrderPage'
import { basketPage, menuPage, productPage } from '../site/menu/menuPages'
import type { SandboxState } from '../state'
import { json, notFound, type Route } from './route'

const lineRequest = v.object({ basketId: v.string(), productCode: v.string(), sizeCode: v.string() })

const shop = (path: RegExp, draw: (sale: Sale, products: Product[], code?: string) => Response): Route => ({
  origin: ORIGINS.site,
  path,
  handle({ url, params: [code] }, state) {
    const sale = findSale(state, state.baskets.get(url.searchParams.get('basketId') ?? ''))
    return sale ? draw(sale, productsOf(state, sale.store), code) : unknownOrderPage({ isFatal: false })
  },
})

function addLine(state: SandboxState, { basketId, ...line }: v.InferOutput<typeof lineRequest>): Response {
  const priced = state.baskets.get(basketId)
  const sale = findSale(state, priced)
  if (!priced || !sale) return notFound()

  const { body } = priced.input
  const lines = [...(body.lines ?? []), { ...line, lineNo: 0, quantity: 1 }]
  const input = { ...priced.input, body: { ...body, lines } }
  const customer = state.data.customers.find(({ id }) => id === sale.customerId)
  const result = priceBasket(input, {
    market: sale.market,
    products: productsOf(state, sale.store),
    vouchers: state.data.vouchers,
    rewardsAvailable: Math.floor((customer?.points ?? 0) / POINTS_PER_PIZZA),
  })
  state.baskets.set(basketId, { ...priced, ...result, input })
  return json({ ...result.basket, validationErrors: result.validationErrors })
}

/** The ordering site's own menu, which the app can show in place of its native one. */
export const menuRoutes: Route[] = [
  shop(/^\/menu(?:\/([^/]+))?$/, menuPage),
  shop(/^\/basket$/, basketPage),
  shop(/^\/product\/([^/]+)$/, (sale, products, code) => {
    const product = products.find((candidate) => formatProductCode(candidate.code) === code)
    return product ? productPage(sale, product) : menuPage(sale, products)
  }),
  {
    origin: ORIGINS.site,
    method: 'POST',
    path: '/api/basket-lines',
    handle: ({ body }, state) => addLine(state, v.parse(lineRequest, JSON.parse(body))),
  },
]
