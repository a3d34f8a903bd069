/*
 * Counts how many other product cards React runs again when one card adds its product to the
 * basket. A probe in the page notes the names of redrawn cards, and the measure allows none
 * besides the tapped one.
 */
import assert from 'node:assert/strict'
import type { Browser } from '@playwright/test'
import { openCategory, scrollToCard } from '../../e2e/support/menuSteps'
import { startPickupOrder } from '../../e2e/support/orderSteps'
import { Phone } from '../Phone'
import { installCardWatch } from '../probes/installCardWatch'
import { repeat, type Result } from '../results'

const REPEATS = 3
const SIDE = 'Garlic Bread'
const SIDE_PRICE = 5

async function countRedraws(phone: Phone) {
  const { page } = phone
  const redrawn = () => page.evaluate(() => [...window.cards.redrawn])
  // Has to be registered before the app loads, since the probe must be in place when React starts.
  await page.addInitScript(installCardWatch)
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  const card = await scrollToCard(page, SIDE)
  await phone.settle()
  assert.ok((await redrawn()).length > 1, 'The probe did not see the cards being drawn')

  // The basket is never emptied between repeats, so the awaited button reads $5.00, then $10.00,
  // then $15.00.
  let added = 0
  return repeat(REPEATS, async () => {
    // Forgets what was drawn earlier, so that only this tap's redraws are counted.
    await page.evaluate(() => window.cards.redrawn.clear())
    await card.getByRole('button', { name: 'Add', exact: true }).click()
    added += 1
    await page.getByRole('button', { name: `$${(added * SIDE_PRICE).toFixed(2)}` }).waitFor()
    await phone.settle()
    return (await redrawn()).filter((name) => name !== SIDE).length
  })
}

export async function measureRedraws(browser: Browser): Promise<Result[]> {
  // The worst, not the median: the first item is the one that brings up the checkout bar.
  const value = Math.max(...(await Phone.lend(browser, countRedraws)))
  return [{ title: 'Other cards redrawn when one card adds to the basket', value, limit: 0, unit: '' }]
}
