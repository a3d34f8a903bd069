/*
 * Draws the order card for the checkout pages. The basket's lines, surcharges and adjustments are
 * first flattened into rows of one shape, then drawn with the sale's own formatter. The total is
 * taken from the sale and not added up from the rows.
 */
import { DateTime } from 'luxon'
import type { BasketCouponFields, BasketLineFields } from '#/graphql/generated/types'
import { html } from '../html'
import type { Sale } from './findSale'

type Row = { name: string; detail?: string; amount: number }

function productRow({ quantity, media, totalPrice }: BasketLineFields): Row {
  return {
    name: `${quantity} × ${media.name}`,
    detail: [media.size, media.base].filter(Boolean).join(', '),
    amount: totalPrice ?? 0,
  }
}

/**
 * The products keep their full prices and the discount follows as a negative row: a 20.00 pizza
 * with 5.00 off gives 20.00 and then -5.00.
 */
function voucherRows({ media, items, discount }: BasketCouponFields): Row[] {
  const products = items.flatMap(({ lines }) => lines.map(productRow))
  return [...products, { name: media.name, detail: 'Voucher', amount: -(discount ?? 0) }]
}

/**
 * An adjustment is shown as a deduction whichever sign it arrives with: 3 and -3 both become -3.
 */
function rowsOf({ lines, surcharges, adjustments }: Sale['basket']): Row[] {
  return [
    ...lines.flatMap((line) => (line.type === 'BasketLine' ? [productRow(line)] : voucherRows(line))),
    ...surcharges.map(({ name, price }) => ({ name, amount: price })),
    ...adjustments.map(({ name, amount }) => ({ name, amount: -Math.abs(amount) })),
  ]
}

function whereAndWhen({ header, store, market }: Sale): string {
  const address = header.deliveryAddress?.displayAddress
  const where =
    header.serviceMethod === 'Delivery' && address
      ? `Delivery to ${address}`
      : `${header.serviceMethod} from ${store.name}`
  // The time is put in the market's zone, so it reads as the store's clock does, for example
  // "Friday at 6:30 PM". Without a time the order is for as soon as possible.
  const time = header.time
    ? DateTime.fromISO(header.time, { zone: market.timeZone, locale: 'en' })
    : undefined
  return `${where}, ${time?.toFormat("cccc 'at' t") ?? 'as soon as possible'}`
}

export function orderSummary(sale: Sale) {
  const rows = rowsOf(sale.basket).map(
    ({ name, detail, amount }) =>
      html`<p class="row">
        <span>${name}${detail && html`<span class="muted">${detail}</span>`}</span>
        <span>${amount !== 0 && sale.formatAmount(amount)}</span>
      </p>`,
  )

  return html`<section class="card" aria-label="Your order">
    <div>
      <h2>Your order</h2>
      <p class="muted">${whereAndWhen(sale)}</p>
    </div>
    ${rows}
    <p class="row total"><span>Total</span><span id="total">${sale.formatAmount(sale.total)}</span></p>
  </section>`
}
