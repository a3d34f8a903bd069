/*
 * Covers the native menu: moving between categories, searching, ordering from a card, refreshing
 * stale prices, recovering from a failed load and limiting how many cards are mounted. Most tests
 * start a pickup order and then drive the menu through the shared step helpers, comparing what the
 * cards show with what the sandbox was asked. Tests about time move two clocks together, the
 * page's and the sandbox's. Those about long lists use the "Test Kitchen" store, whose menu is
 * generated.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { openBasket } from './support/basketSteps'
import { completeCheckout, openCheckout } from './support/checkoutSteps'
import { expect, test } from './support/fixture'
import {
  addFromCard,
  choose,
  menuCard,
  openCategory,
  openProduct,
  productPrice,
  scrollToCard,
} from './support/menuSteps'
import { choosePickupStore, orderNow, startPickupOrder } from './support/orderSteps'

test('browsing and searching', async ({ page, sandbox }) => {
  sandbox.setFlags({ StoreMenuProductSearch: true })
  await startPickupOrder(page)

  await openCategory(page, 'Drinks')
  await expect(menuCard(page, 'Cola')).toContainText('$4.00')
  await expect(menuCard(page, 'Margherita')).toHaveCount(0)

  await openCategory(page, 'Pizzas')
  const search = page.getByRole('searchbox', { name: 'Search this category' })
  // Limited to the list that contains the search box, since cards of another category could be
  // mounted at the same time and would add their names.
  const names = page
    .getByTestId('menu-category-container.sectionList')
    .filter({ has: search })
    .getByTestId(/\.name$/)
  // Typed key by key rather than filled in, so the field has to keep its focus while the list
  // changes beneath it.
  await search.pressSequentially('prawn')
  await expect(page.getByRole('heading', { name: 'Search Results' })).toBeVisible()
  await expect(names).toHaveText(['Garlic Prawn'])
  await expect(search).toBeFocused()

  await search.fill("Butcher's Block")
  // An array given to `toHaveText` must match in number and order, so this also says that nothing
  // else was found.
  await expect(names).toHaveText(["Butcher's Block"])

  await search.clear()
  await scrollToCard(page, 'Half & Half')
  // Pizzas is already the open category, so pressing its tab has to scroll the list back to the
  // top.
  await page.getByRole('tab', { name: 'Pizzas' }).click()
  await expect(search).toBeInViewport()

  // Switching categories and searching both work on the menu loaded at the start.
  expect(sandbox.requests('menu')).toHaveLength(1)
})

test('adding from a card sends its choices', async ({ page, sandbox }) => {
  sandbox.setFlags({ ShowQuantityPickerOnMenuCard: true })
  await startPickupOrder(page)

  await openCategory(page, 'Pizzas')
  const pizza = await scrollToCard(page, 'Just Cheese')
  await pizza.getByRole('combobox', { name: 'Size' }).selectOption('LARGE')
  await pizza.getByRole('combobox', { name: 'Crust' }).selectOption('PAN')
  await expect(pizza).toContainText('$15.00')
  await pizza.getByRole('combobox', { name: 'Quantity' }).selectOption('2')
  await addFromCard(page, 'Just Cheese')
  // Two large pan pizzas at $15.00 make $30.00. The wings add $10.00 and bring the next check to
  // $40.00 for three items.
  await expect(page.getByText('2 items | $30.00')).toBeVisible()

  await openCategory(page, 'Sides')
  const wings = await scrollToCard(page, 'Sticky Wings')
  await wings.getByRole('combobox', { name: 'Option 1' }).selectOption('DIP.TRUFFLE')
  await addFromCard(page, 'Sticky Wings')
  await expect(page.getByText('3 items | $40.00')).toBeVisible()

  // A choice that replaces a default is sent as a pair. The pan crust goes in as `add` with the
  // classic one as `remove`, and the truffle dip is added while the aioli is removed.
  const lines = [
    { productCode: 'PIZZA.CHEESE', quantity: 2, sizeCode: 'LARGE', base: { add: 'PAN', remove: 'CLASSIC' } },
    {
      productCode: 'SIDE.WINGS',
      quantity: 1,
      options: [
        { action: 'Add', code: 'DIP.TRUFFLE', quantity: 1 },
        { action: 'Remove', code: 'DIP.AIOLI', quantity: 1 },
      ],
    },
  ]
  // Looks at the last pricing request, which carries the whole basket. `toMatchObject` tolerates
  // extra fields, but the two lines must be all there are.
  expect(sandbox.requests('validateBasket').at(-1)?.variables).toMatchObject({ input: { body: { lines } } })
})

test('each request for a category opens it, also the one that the menu was opened on', async ({
  page,
  sandbox,
  device,
}) => {
  const pizzas = page.getByRole('tab', { name: 'Pizzas', selected: true })
  sandbox.setFlags({ ShowAddMoreItemButtonsInMyOrder: true })
  await startPickupOrder(page)
  await openCategory(page, 'Pizzas')
  await openCategory(page, 'Drinks')
  await addFromCard(page, 'Cola')

  await openBasket(page)
  // Coming back through the tab asks for no category, so the one last open has to stay.
  await page.getByRole('tab', { name: 'Menu', exact: true }).click()
  await expect(page.getByRole('tab', { name: 'Drinks', selected: true })).toBeVisible()

  await openBasket(page)
  await page.getByRole('button', { name: 'Add Pizzas' }).click()
  await expect(pizzas).toBeVisible()
  await scrollToCard(page, 'Margherita')

  await openCategory(page, 'Drinks')
  await scrollToCard(page, 'Cola')
  // The last category requested was Pizzas too, and the move to Drinks since then was made by
  // hand. The link must still work, so it isn't enough to react when the requested category
  // changes.
  await device.openLink('vantaros://?categoryCode=Menu.Pizza')
  await expect(pizzas).toBeVisible()
})

test.describe('an app that stays in memory', () => {
  // The offset is written out so that the instant is the same on whichever machine runs the test:
  // noon at +11:00 is 01:00 UTC.
  const NOON = Date.parse('2026-03-04T12:00:00+11:00')
  const HOUR = 3_600_000
  const garlicBread = (page: Page) => menuCard(page, 'Garlic Bread')

  // Both clocks are set before the app loads, so that app and backend agree on the time from the
  // first request.
  async function startAtNoon(page: Page, sandbox: Sandbox) {
    sandbox.setClock(NOON)
    await page.clock.install({ time: NOON })
    await startPickupOrder(page)
  }

  async function raisePricesAfter(hours: number, page: Page, sandbox: Sandbox) {
    sandbox.setClock(NOON + hours * HOUR)
    await page.clock.setSystemTime(NOON + hours * HOUR)
    // `flatMap` gathers the size objects themselves, so the rise reaches the sandbox's own data.
    // Prices are in cents: 150 turns $5.00 into $6.50.
    for (const size of sandbox.state.data.products.flatMap(({ sizes }) => sizes)) size.price += 150
  }

  test("shows the next day's menu and prices for the next day's order", async ({ page, device, sandbox }) => {
    // Opens the product afresh on each call and goes back to the menu at the end, so the later
    // call can't read prices from a page left open.
    async function tryCrusts(prices: Record<string, string>) {
      await openCategory(page, 'Pizzas')
      await openProduct(page, 'Margherita')
      for (const [crust, price] of Object.entries(prices)) {
        await choose(page, 'Crust', crust)
        await expect(productPrice(page)).toContainText(price)
      }
      await device.pressBack()
    }

    await startAtNoon(page, sandbox)
    await tryCrusts({ 'Deep Pan': '$15.00', 'Cheese Stuffed': '$17.50' })
    await openCategory(page, 'Sides')
    await expect(garlicBread(page)).toContainText('$5.00')
    await addFromCard(page, 'Garlic Bread')
    await openCheckout(page)
    await completeCheckout(page, device)

    await raisePricesAfter(24, page, sandbox)
    await page.getByRole('button', { name: 'New Order' }).click()
    await choosePickupStore(page)
    await orderNow(page)
    // Each price is $1.50 higher, while the gap of $2.50 between the crusts is unchanged, because
    // the size's price was raised and the crust's was not.
    await tryCrusts({ 'Deep Pan': '$16.50', 'Cheese Stuffed': '$19.00' })
    await openCategory(page, 'Sides')
    await expect(garlicBread(page)).toContainText('$6.50')
  })

  test('renews the menu that the customer comes back to', async ({ page, device, sandbox }) => {
    await startAtNoon(page, sandbox)
    await openCategory(page, 'Sides')
    await expect(garlicBread(page)).toContainText('$5.00')

    await device.sendToBackground()
    // Prices rise while the app is in the background. After its return nothing is pressed, so the
    // card on screen has to renew itself.
    await raisePricesAfter(3, page, sandbox)
    await device.bringToForeground()
    await expect(garlicBread(page)).toContainText('$6.50')
  })
})

test('a long category keeps few cards mounted', async ({ page }) => {
  await startPickupOrder(page, 'Test Kitchen')
  await openCategory(page, 'Pizzas')

  await scrollToCard(page, 'Margherita 6')

  // `count` takes a single reading without waiting, so it comes after the scroll has finished.
  // Cards that were scrolled past must not pile up.
  expect(await page.getByTestId(/\.menuCard$/).count()).toBeLessThanOrEqual(40)
})

test('a menu that failed to load can be asked for again', async ({ page, sandbox }) => {
  sandbox.fail('menuTransitional', { error: 'The menu is unavailable' })
  await startPickupOrder(page)
  const retry = page.getByRole('button', { name: 'Loading failed. Press here to retry' })
  // Starting the order and arriving on the menu each ask for it, and a refused request is sent once more.
  await expect.poll(() => sandbox.requests('menu')).toHaveLength(4)
  await expect(retry).toBeInViewport()

  // With all four automatic requests already refused, the menu can now come only from the press on
  // the button.
  sandbox.restore()
  await retry.click()

  await openCategory(page, 'Pizzas')
  await expect(menuCard(page, 'Margherita')).toBeVisible()
})

test('a long category stays as it is while a product covers it', async ({ page, sandbox }) => {
  // `&&=` gives a size of 80 to stores that already have one and leaves the others without a
  // generated menu.
  for (const store of sandbox.state.data.stores) store.generatedMenuSize &&= 80
  const cards = page.getByTestId(/\.menuCard$/)
  await startPickupOrder(page, 'Test Kitchen')
  await openCategory(page, 'Pizzas')
  await openProduct(page, 'Margherita 1')
  await expect(page.getByRole('button', { name: 'Add To Order' })).toBeVisible()

  await expect(cards.first()).toBeHidden()
  // The covered list must not go on mounting the rest of its 80 cards behind the product.
  expect(await cards.count()).toBeLessThan(40)
})
