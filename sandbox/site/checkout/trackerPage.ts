/*
 * Shows how far an order has come. The server draws the steps for the service method and passes
 * along the current status; the script marks that step, then asks for the status again every two
 * seconds until the order is complete or cancelled.
 */
import type { OrderStatus } from '#/graphql/generated/types'
import { html } from '../html'
import { page } from '../page'
import type { Sale } from './findSale'
import { orderSummary } from './orderSummary'

type Steps = Partial<Record<OrderStatus, string>>

const KITCHEN: Steps = { SentToStore: 'Order received', Making: 'Being made', Cooking: 'In the oven' }
/**
 * The order of the keys is the order on the page, and the script counts steps by position. Pickup
 * has no Leaving step.
 */
const STEPS: Record<Sale['header']['serviceMethod'], Steps> = {
  Pickup: { ...KITCHEN, Ready: 'Ready for pickup', Complete: 'Collected' },
  Delivery: { ...KITCHEN, Ready: 'Boxed and ready', Leaving: 'On its way', Complete: 'Delivered' },
}

/**
 * With Cooking, at index 2, the two steps before it are marked done and it becomes the current
 * one. A status without a step of its own falls back to the first. If the fetch fails, the last
 * status is shown again and polling goes on.
 */
const script = `
app.post('tracker')

function show(status) {
  if (status === 'Cancelled') return app.post('error-order-cancelled')
  const steps = [...document.querySelectorAll('.steps li')]
  const current = Math.max(0, steps.findIndex((step) => step.dataset.status === status))
  steps.forEach((step, index) => {
    step.classList.toggle('done', index < current)
    step.ariaCurrent = index === current ? 'step' : null
  })
  if (status !== 'Complete') setTimeout(refresh, 2000, status)
}

async function refresh(lastStatus) {
  const answer = await fetch('/api/orders/' + encodeURIComponent(data.orderId)).then((response) => response.json(), () => ({}))
  show(answer.status ?? lastStatus)
}

show(data.status)
`

export function trackerPage(sale: Sale, status: OrderStatus, customerName: string | undefined): Response {
  const steps = Object.entries(STEPS[sale.header.serviceMethod]).map(
    ([name, label]) => html`<li data-status="${name}">${label}</li>`,
  )

  // The heading shortens the id to eight characters for reading, while the script gets the whole
  // id to ask with.
  return page({
    title: 'Order tracker',
    data: { orderId: sale.id, status },
    script,
    body: html`<section class="card">
        <div>
          <h1>Thank you${customerName && `, ${customerName}`}!</h1>
          <p class="muted">
            Order ${sale.id.slice(0, 8).toUpperCase()} is with Vantaro's ${sale.store.name}.
          </p>
        </div>
        <ol class="steps" aria-label="Progress">
          ${steps}
        </ol>
      </section>
      ${orderSummary(sale)}`,
  })
}
