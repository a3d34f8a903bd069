/*
 * Times the tap that opens the pizza category on a pair of phones, one with 500 products and one
 * with 25, and reports how the two compare.
 */
import type { Browser } from '@playwright/test'
import type { Phone } from '../Phone'
import { alternate, ratio } from '../results'
import { CARD, lendPair, orderFromMenuOf, pizzasTile } from '../testKitchen'

const REPEATS = 7

/**
 * Ends back on the menu, because the next round taps the same tile.
 */
async function timeOpening(phone: Phone) {
  const time = await phone.timeTap(pizzasTile(phone), { selector: CARD })
  await phone.page.getByRole('button', { name: 'back' }).click()
  return time
}

export async function measureCategory(browser: Browser) {
  const samples = await lendPair(browser, { subject: 500, baseline: 25 }, orderFromMenuOf, (phones) =>
    alternate(REPEATS, phones, timeOpening),
  )
  return [ratio('Opening a category of 500 products, against 25', 1.3, samples)]
}
