import { formatCategory, formatProductCode } from '../../../src/ordering/menu/menuCodes'
import { PAGES } from '../../data/pages'
import type { Product } from '../../data/products'
import { picturePath } from '../../pictures/picturePath'
import { formatPrice } from '../../pricing/money'
import type { Sale } from '../checkout/findSale'
import { orderSummary } from '../checkout/orderSummary'
import { html } from '../html'
import { shopPage } from './shopPage'

const dish = ({ code, name, description, sizes }: Product, { market }: Sale) =>
  html`<button class="dish" data-action="product" data-product-code="${formatProductCode(code)}">
    <img src="${picturePath('products', code)}" alt="" />
    <span>${name}, from ${formatPrice(sizes[0].price, market)}<span class="muted">${description}</span></span>
  </button>`

/** The whole menu, or one category of it. */
export function menuPage(sale: Sale, products: Product[], category?: string): Response {
  const chosen = PAGES.filter(({ code }) => formatCategory(code) === category)
  const sections = (chosen.length > 0 ? chosen : PAGES).map(({ code, name }) => {
    const dishes = products.filter(({ section }) => section.startsWith(`${code}.`))
    return html`${
      dishes.length > 0 &&
      html`<section class="card">
        <h2>${name}</h2>
        ${dishes.map((product) => dish(product, sale))}
      </section>`
    }`
  })
  return shopPage(
    sale,
    'Menu',
    html`<button data-action="basket">View order, ${sale.formatAmount(sale.total)}</button>${sections}`,
  )
}

export function productPage(sale: Sale, { code, name, description, sizes, defaultSize }: Product): Response {
  const choices = sizes.map(
    (size) =>
      html`<label class="choice">
        <input type="radio" name="size" value="${size.code}" ${size.code === defaultSize && 'checked'} />
        ${size.name}, ${formatPrice(size.price, sale.market)}
      </label>`,
  )
  return shopPage(
    sale,
    name,
    html`<section class="card">
      <img class="hero" src="${picturePath('products', code)}" alt="" />
      <h1>${name}</h1>
      <p class="muted">${description}</p>
      <fieldset aria-label="Size">${choices}</fieldset>
      <button data-action="add" data-product-code="${code}">Add to order</button>
    </section>`,
  )
}

export function basketPage(sale: Sale): Response {
  return shopPage(
    sale,
    'Your order',
    html`${orderSummary(sale)}
      ${sale.basket.lines.length > 0 && html`<button data-action="checkout">Checkout</button>`}
      <button class="secondary" data-action="menu">Add more items</button>`,
  )
}
