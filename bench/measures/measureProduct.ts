/*
 * Times three taps on the way from the menu to a filled basket, on a phone with 1,000 products and
 * on one with 60. Both phones repeat the same round, and each tap gets a ratio of its own, so a
 * slow step can't hide behind a fast one.
 */
import type { Browser } from '@playwright/test'
import { menuCard, openCategory } from '../../e2e/support/menuSteps'
import type { Phone } from '../Phone'
import { alternate, ratio } from '../results'
import { lendPair, orderFromMenuOf } from '../testKitchen'

const REPEATS = 7
const PIZZA = 'Margherita 1'

const PRODUCT_SCREEN = '[data-testid="product-container"]'
const EXTRA_HAM = { selector: '[data-testid$=".ingredient.quantity.HAM"]', text: '1' }
/**
 * The basket counts as shown only when the price is there and the product screen has gone.
 */
const PRICED_BASKET = { selector: '[data-testid="total.amount"]', text: '$16.00', without: PRODUCT_SCREEN }

const STEPS = {
  open: 'Opening a product',
  topping: 'Tapping a topping',
  add: 'Adding to the basket',
}

/** From the menu to a basket with one pizza, and back to the menu with an empty one. */
async function timeSteps(phone: Phone): Promise<Record<keyof typeof STEPS, number>> {
  const { page } = phone
  const button = (name: string) => page.getByRole('button', { name, exact: true })

  await openCategory(page, 'Pizzas')
  const open = await phone.timeTap(menuCard(page, PIZZA).getByRole('img').first(), {
    selector: PRODUCT_SCREEN,
  })
  await button('Ingredients on this Pizza').click()
  const topping = await phone.timeTap(button('Increase Smoked Ham quantity').last(), EXTRA_HAM)
  const add = await phone.timeTap(button('Add To Order'), PRICED_BASKET)

  // The pizza must go before the next round, or the total would be that of two pizzas and never
  // match the expected $16.00.
  await button(`Remove ${PIZZA}`).click()
  await button('See menu').click()
  return { open, topping, add }
}

export async function measureProduct(browser: Browser) {
  // Eight rounds are run, and seven are left once the first is dropped.
  const rounds = await lendPair(browser, { subject: 1000, baseline: 60 }, orderFromMenuOf, (phones) =>
    alternate(1 + REPEATS, phones, timeSteps),
  )
  // The first round also loads and compiles the screens' code.
  const [, ...samples] = rounds
  // Regroups the samples, which hold all three taps per round, into one series per tap.
  return (['open', 'topping', 'add'] as const).map((step) =>
    ratio(
      `${STEPS[step]}, with 1,000 products against 60`,
      1.3,
      samples.map(({ subject, baseline }) => ({ subject: subject[step], baseline: baseline[step] })),
    ),
  )
}
