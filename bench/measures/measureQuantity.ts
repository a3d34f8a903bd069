/*
 * Times one more of the first basket line, in a basket of 30 lines and in one of 3. The tap ends
 * when the total on screen has risen by that line's price.
 */
import assert from 'node:assert/strict'
import type { Browser } from '@playwright/test'
import { basketTotal, startWithBasket } from '../../e2e/support/basketSteps'
import type { Phone } from '../Phone'
import { alternate, ratio } from '../results'
import { lendPair } from '../testKitchen'

const REPEATS = 7
const FIRST_LINE_PRICE = 14

async function fillBasket(count: number, { page, sandbox }: Phone) {
  const pizzas = sandbox.state.data.products.filter(({ recipe }) => recipe)
  // All pizzas in medium come first, then large, then small, so the first line is a medium pizza
  // whatever the count. The lines run out at three times the number of pizzas.
  const lines = ['MEDIUM', 'LARGE', 'SMALL']
    .flatMap((sizeCode) => pizzas.map(({ code }) => ({ productCode: code, sizeCode })))
    .slice(0, count)
  assert.equal(lines.length, count, 'The sandbox has too few pizzas to fill the basket')
  await startWithBasket(page, sandbox, { lines })
}

/** One more of the first line, until the backend's new total shows. */
async function timeIncrease(phone: Phone) {
  // Read afresh each time, because every round leaves the basket dearer: from $42.00, the tap
  // waits for $56.00.
  const total = Number((await basketTotal(phone.page).innerText()).replace('$', ''))
  return phone.timeTap(phone.page.getByRole('button', { name: 'Increase quantity' }).first(), {
    selector: '[data-testid="total.amount"]',
    text: `$${(total + FIRST_LINE_PRICE).toFixed(2)}`,
  })
}

export async function measureQuantity(browser: Browser) {
  const samples = await lendPair(browser, { subject: 30, baseline: 3 }, fillBasket, (phones) =>
    alternate(REPEATS, phones, timeIncrease),
  )
  return [ratio('Changing a quantity in a basket of 30 lines, against 3', 2, samples)]
}
