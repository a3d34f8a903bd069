import assert from 'node:assert/strict'
import type { Browser } from '@playwright/test'
import times from 'lodash/times'
import { Phone } from '../Phone'
import { installCardWatch } from '../probes/installCardWatch'
import { median, type Result } from '../results'
import { CARD, orderFromMenuOf, pizzasTile } from '../testKitchen'

const REPEATS = 3
const PRODUCTS = 500

/** Runs in the page: half a screen at a time, as fast as the list can draw. */
async function scrollToEnd(list: Element) {
  let before
  do {
    before = list.scrollTop
    list.scrollTop += list.clientHeight / 2
    await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  } while (list.scrollTop > before)
}

/** Counts every card that is ever created, not only those that are there at one time. */
async function countMounts(phone: Phone) {
  const { page } = phone
  await page.addInitScript(installCardWatch)
  await orderFromMenuOf(PRODUCTS, phone)
  await pizzasTile(phone).click()
  await page.locator(CARD).first().waitFor()
  await phone.settle()

  await phone.slowly(() => page.getByTestId('menu-category-container.sectionList').evaluate(scrollToEnd))
  await phone.settle()

  const { mounted, shown } = await page.evaluate(() => ({ ...window.cards, shown: window.cards.shown.size }))
  assert.ok(shown >= PRODUCTS, `Scrolling showed only ${shown} products`)
  return mounted
}

export async function measureScrolling(browser: Browser): Promise<Result[]> {
  // Nothing is timed here, so the repeats run side by side.
  const counts = await Promise.all(times(REPEATS, () => Phone.lend(browser, countMounts)))
  return [
    { title: 'Cards mounted while scrolling through those 500', value: median(counts), limit: 40, unit: '' },
  ]
}
