import type { Locator, Page } from '@playwright/test'
import { expect } from './fixture'

/** A card of the category that is showing. */
export const menuCard = (page: Page, name: string) => page.getByTestId(`${name}.menuCard`)

/** Shows a category, from the tiles or from another category's tab. */
export async function openCategory(page: Page, name: string) {
  const tile = page.getByTestId(`${name}.touchableOpacity`)
  const tab = page.getByRole('tab', { name, exact: true })
  await tile.or(tab).filter({ visible: true }).first().click()
  await expect(tab).toHaveAttribute('aria-selected', 'true')
}

const isWithinWidth = (card: Locator) =>
  card.evaluate((element) => {
    const { left, right } = element.getBoundingClientRect()
    return left >= 0 && right <= window.innerWidth
  })

/** The list mounts only the cards near the screen, so a card further down has to be scrolled to. */
export async function scrollToCard(page: Page, name: string) {
  const card = menuCard(page, name)
  await expect(async () => {
    if (!(await card.isVisible())) {
      await page.mouse.move(195, 450)
      await page.mouse.wheel(0, 400)
    }
    await expect(card).toBeVisible({ timeout: 200 })
  }).toPass({ intervals: [50], timeout: 45_000 })
  // A category is drawn beside the screen, and then slides in.
  await expect.poll(() => isWithinWidth(card)).toBe(true)
  await card.scrollIntoViewIfNeeded()
  return card
}

/** Adds a product that has its own add button (sides, drinks, value pizzas), as its card stands. */
export async function addFromCard(page: Page, name: string) {
  const card = await scrollToCard(page, name)
  await card.getByRole('button', { name: 'Add', exact: true }).click()
}

export async function openProduct(page: Page, name: string) {
  const card = await scrollToCard(page, name)
  await card.getByRole('button', { name, exact: true }).click()
}

/** The price on a product's own screen. */
export const productPrice = (page: Page) =>
  page.getByTestId('ProductPricingDetails.subtitle').filter({ visible: true })

/** Makes a choice on a folded card of a product's own screen. */
export async function choose(page: Page, card: string, choice: string) {
  await page
    .getByRole('button', { name: new RegExp(`^${card}(\\.|$)`) })
    .last()
    .click()
  await page.getByRole('radio', { name: `Select ${choice}`, exact: true }).click()
}
