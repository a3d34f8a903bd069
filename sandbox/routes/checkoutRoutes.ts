import * as v from 'valibot'
import { orderStatus, placeOrder } from '../chain/orders'
import { cookieCustomerId } from '../chain/siteCookie'
import { ORIGINS } from '../origins'
import { detailsPage } from '../site/checkout/detailsPage'
import { findSale, type Sale } from '../site/checkout/findSale'
import { paymentPage } from '../site/checkout/paymentPage'
import { processingPage } from '../site/checkout/processingPage'
import { trackerPage } from '../site/checkout/trackerPage'
import { unknownOrderPage } from '../site/checkout/unknownOrderPage'
import type { SandboxState } from '../state'
import { json, type Route } from './route'

/** As the stand-in payment sheet hands over the card 4000 0000 0000 0002. */
const REFUSED_CARD = 'test_4000000000000002'
/** The bank asks for a code first (3-D Secure). */
const SECURE_CARD = 'test_4000000000003220'

const basketRequest = v.object({ basketId: v.string() })
const contactRequest = v.object({
  ...basketRequest.entries,
  name: v.string(),
  email: v.string(),
  phoneNumber: v.string(),
})
const paymentRequest = v.object({
  ...basketRequest.entries,
  method: v.string(),
  card: v.optional(v.string()),
})

function trackerOf(orderId: string, state: SandboxState): Response {
  const order = state.orders.get(orderId)
  const sale = findSale(state, order)
  if (!order || !sale) return unknownOrderPage({ isFatal: false })
  return trackerPage(sale, orderStatus(order, state.clock()), state.contacts.get(sale.id)?.name)
}

const step = (name: string, draw: (sale: Sale, state: SandboxState) => Response): Route => ({
  origin: ORIGINS.site,
  path: `/nativeAppCheckout/${name}`,
  handle({ url, headers }, state) {
    const basketId = url.searchParams.get('basketId') ?? ''
    // Whoever comes back to a basket that has been paid for must not pay again.
    if (state.orders.has(basketId)) return trackerOf(basketId, state)
    const sale = findSale(state, state.baskets.get(basketId), cookieCustomerId(headers))
    return sale ? draw(sale, state) : unknownOrderPage({ isFatal: true })
  },
})

const endpoint = (
  name: string,
  answer: (body: unknown, state: SandboxState, siteCustomerId?: string) => object,
): Route => ({
  origin: ORIGINS.site,
  method: 'POST',
  path: `/api/${name}`,
  handle: ({ body, headers }, state) => json(answer(JSON.parse(body), state, cookieCustomerId(headers))),
})

export const checkoutRoutes: Route[] = [
  step('details', detailsPage),
  step('payment', paymentPage),
  step('processing', processingPage),

  endpoint('contacts', (body, state, siteCustomerId) => {
    const { basketId, ...contact } = v.parse(contactRequest, body)
    const customerId = state.baskets.get(basketId)?.customerId ?? siteCustomerId
    state.contacts.set(basketId, { ...contact, customerId })
    return {}
  }),
  endpoint('payments', (body, state) => {
    const { basketId, method, card } = v.parse(paymentRequest, body)
    if (card === SECURE_CARD)
      return { redirect: `${ORIGINS.outside}/code?${new URLSearchParams({ basketId })}` }
    state.payments.set(basketId, { method, isApproved: card !== REFUSED_CARD })
    return {}
  }),
  endpoint('orders', (body, state) => {
    const { basketId } = v.parse(basketRequest, body)
    const payment = state.payments.get(basketId)
    return payment?.isApproved ? { orderId: placeOrder(state, basketId, payment.method).input.id } : {}
  }),

  {
    origin: ORIGINS.site,
    path: '/nativeAppTracker',
    handle: ({ url }, state) => trackerOf(url.searchParams.get('order') ?? '', state),
  },
  {
    origin: ORIGINS.site,
    path: /^\/api\/orders\/([^/]+)$/,
    handle({ params: [id = ''] }, state) {
      const order = state.orders.get(decodeURIComponent(id))
      return json({ status: order && orderStatus(order, state.clock()) })
    },
  },
]
