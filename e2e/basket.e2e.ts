/*
 * Follows a basket from its first line to the payment page, through edits, swaps, vouchers, fees,
 * upsells, the quick cart and a restart. The total on screen shows what a change costs, and
 * `expectCharged` compares the lines in the last `validateBasket` request, so a test can tell a
 * wrong price from a wrong line. Holding that request keeps the app waiting for its prices, which
 * lets a test look at what is blocked meanwhile. Most totals can be followed as sums from one step
 * to the next.
 */
import type { Page } from '@playwright/test'
import type { SwapSetProductsQuery, ValidateBasketMutation } from '#/graphql/generated/types'
import type { Sandbox } from '../sandbox/createSandbox'
import { flattenBasketLines } from '../src/ordering/basket/flattenBasket'
import {
  applyVoucher,
  basketEntry,
  basketTotal,
  openBasket,
  pressCheckout,
  startWithBasket,
} from './support/basketSteps'
import type { Device } from './support/Device'
import { expect, test } from './support/fixture'
import { addFromCard, choose, openCategory, openProduct, scrollToCard } from './support/menuSteps'
import { choosePickupStore, orderNow, startPickupOrder } from './support/orderSteps'

const MARGHERITA = { productCode: 'PIZZA.MARGHERITA', sizeCode: 'MEDIUM' }
const GARLIC_BREAD = { productCode: 'SIDE.GARLICBREAD' }

/**
 * `exact` applies to names given as text and is ignored for a pattern, so a pattern needs its own
 * `^` or `$` where a longer label could match.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const paymentPage = (page: Page) => page.getByTestId('webview-checkout')

/** The lines of the basket that the backend would charge for. */
const chargedLines = (sandbox: Sandbox) => sandbox.requests('validateBasket').at(-1)?.variables?.input

async function expectCharged(sandbox: Sandbox, lines: object[]) {
  // The list has to have the same length and order, so a line too many fails. Within a line only
  // the given fields are compared, which lets callers leave out a quantity or a size. Polling is
  // needed because the request follows the press.
  await expect.poll(() => chargedLines(sandbox)).toMatchObject({ body: { lines } })
}

test('a line is multiplied, edited and removed', async ({ page, sandbox }) => {
  sandbox.setFlags({ BasketQuantityChanger: true })
  await startWithBasket(page, sandbox, { lines: [MARGHERITA, GARLIC_BREAD] })

  await basketEntry(page, 'Margherita').getByRole('button', { name: 'Increase quantity' }).dblclick()
  // Two presses raise the quantity from 1 to 3: three times $14.00 and $5.00 for the garlic bread.
  await expect(basketTotal(page)).toHaveText('$47.00')

  await button(page, 'Edit Margherita').click()
  await button(page, /^Size\. Medium/).click()
  await page.getByRole('radio', { name: 'Select Large' }).click()
  await button(page, /Save Changes/).click()
  await expect(basketEntry(page, 'Margherita')).toContainText('Large')
  // The edit keeps the quantity: three large pizzas at $18.00 and the $5.00 side. Without the
  // side, $54.00 is left.
  await expect(basketTotal(page)).toHaveText('$59.00')

  await button(page, 'Remove Garlic Bread').click()
  await expect(basketTotal(page)).toHaveText('$54.00')
  await expectCharged(sandbox, [{ productCode: 'PIZZA.MARGHERITA', sizeCode: 'LARGE', quantity: 3 }])
})

test('a pizza can be edited once its price has come, and its like stays', async ({ page, sandbox }) => {
  // The app leaves out a crust that comes with the pizza.
  sandbox.edit<ValidateBasketMutation>('validateBasket', ({ validateBasket }) => {
    // `??=` keeps a crust that a line already has. A line without one is answered with the classic
    // crust, so the priced pizza differs from the one that the app sent and still has to be
    // recognised as the same.
    for (const line of flattenBasketLines(validateBasket?.basket?.lines))
      line.base ??= { add: 'CLASSIC', remove: null, media: { add: 'Classic', remove: null } }
  })
  const addMargherita = async () => {
    await openProduct(page, 'Margherita')
    await button(page, 'Add To Order').click()
  }
  await startPickupOrder(page)
  await openCategory(page, 'Pizzas')
  await addMargherita()
  await expect(basketTotal(page)).toHaveText('$14.00')
  await page.getByRole('tab', { name: 'Menu', exact: true }).click()
  // The hold starts before the second pizza is added, so its price cannot slip through before the
  // button is checked.
  const price = sandbox.hold('validateBasket')
  await addMargherita()
  // Two lines now share a name, and the last is the new one. It cannot be edited until its price
  // has come.
  await expect(button(page, 'Edit Margherita').last()).toBeDisabled()
  price.release()
  await button(page, 'Edit Margherita').last().click()
  await choose(page, 'Size', 'Large')
  await button(page, /Save Changes/).click()

  // The first pizza stays medium at $14.00 and the second becomes large at $18.00. An edit that
  // reached the wrong line, or both, would show in the request below.
  await expect(basketTotal(page)).toHaveText('$32.00')
  await expectCharged(sandbox, [MARGHERITA, { ...MARGHERITA, sizeCode: 'LARGE' }])
})

test('the same food joins its priced line, from a card and from its own screen', async ({
  page,
  sandbox,
}) => {
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await expect(page.getByText('1 item | $5.00')).toBeVisible()
  await addFromCard(page, 'Garlic Bread')
  await expect(page.getByText('2 items | $10.00')).toBeVisible()
  await openProduct(page, 'Garlic Bread')
  await button(page, 'Add To Order').click()

  await expect(basketTotal(page)).toHaveText('$15.00')
  // The list has one entry, so the three presses have to end up as a quantity of 3 and not as
  // three lines.
  await expectCharged(sandbox, [{ ...GARLIC_BREAD, quantity: 3 }])
})

test('both price areas add up to the total', async ({ page, sandbox }) => {
  sandbox.setFlags({ ShowOrderTaxes: true, SurchargeDescriptionPopup: true })
  const pizza = { ...MARGHERITA, base: { add: 'STUFFED', remove: 'CLASSIC' } }
  await startWithBasket(page, sandbox, {
    lines: [pizza, GARLIC_BREAD],
    vouchers: ['WELCOME'],
    serviceMethod: 'Delivery',
  })

  await expect(page.getByTestId('PIZZA.MARGHERITA.crust')).toContainText('$3.50')
  await expect(page.getByTestId('Surcharges-Main-Container')).toContainText('$4.95')
  await expect(page.getByTestId('basket.container.subtotal.order-subtotal.price')).toHaveText('$20.41')
  // The tax is part of the total and not added to it: $20.41 and $2.04 make the $22.45 below.
  await expect(page.getByTestId('basket.container.taxes.order-tax.Tax.price')).toHaveText('$2.04')
  await expect(page.getByTestId('savings.amount')).toHaveText('$5.00')
  await expect(basketTotal(page)).toHaveText('$22.45')

  await button(page, 'Delivery fee: What is this?').click()
  await page.getByText('This fee helps to pay our drivers').click()
  await button(page, 'Got it').click()

  sandbox.setFlags({ BasketSummaryDetailedPricing: true })
  await page.reload()
  // The same basket in its other layout: $19.00 less $5.00, plus $3.50 for the crust and $4.95 for
  // delivery, is $22.45. The open part after "Delivery fee" leaves room for whatever else that row
  // shows.
  await expect(page.getByTestId('order-detailed-summary-id')).toHaveText(
    /Original price\$19\.00Voucher discounts-\$5\.00Upgrades\+\$3\.50Delivery fee.*\+\$4\.95Order total\$22\.45/,
  )
})

test('a two-slot voucher is filled and swapped, and holds up checkout until it is full', async ({
  page,
  sandbox,
  device,
}) => {
  await startWithBasket(page, sandbox, { lines: [{ ...MARGHERITA, sizeCode: 'LARGE' }] })
  // The code is typed in small letters and has to be accepted all the same.
  await applyVoucher(page, 'twolarge')
  await expect(page.getByText('Voucher added to your order')).toBeVisible()
  const voucher = basketEntry(page, 'Two Large Pizzas')
  await expect(voucher).toContainText('Margherita')

  // One of the two slots is still empty, so a dialog has to come up instead of the payment page.
  await pressCheckout(page)
  await expect(device.dialog).toContainText('still has items to choose')
  await device.answerDialog('OK')

  await button(page, /Choose a large pizza/).click()
  await openProduct(page, 'Double Pepperoni')
  await button(page, /Add To Order/).click()
  await expect(voucher).toContainText('Double Pepperoni')
  await expect(basketTotal(page)).toHaveText('$28.00')

  await button(page, 'Swap Margherita').click()
  await openProduct(page, 'Tropical')
  // The button may carry any of these names, and `.last()` takes the one that comes latest in the
  // page.
  await button(page, /Add To Order|Save Changes|Swap$/)
    .last()
    .click()
  await expect(voucher).toContainText('Tropical')
  // The new pizza has to replace the old one. If it were merely added, the check before this one
  // would still pass.
  await expect(voucher).not.toContainText('Margherita')
  await expect(basketTotal(page)).toHaveText('$28.00')

  await button(page, 'Remove voucher').click()
  // The pizzas stay when the voucher goes, and are charged at their own prices. The voucher had
  // made them $8.00 cheaper.
  await expect(basketTotal(page)).toHaveText('$36.00')
})

for (const road of ['card', 'screen']) {
  test(`a swap from a product’s ${road} replaces the voucher’s line, though it was priced meanwhile`, async ({
    page,
    sandbox,
    device,
  }) => {
    const voucher = basketEntry(page, 'Free Side')
    const lines = [{ productCode: 'SIDE.CHIPS' }, GARLIC_BREAD]
    // The clock is installed before the app loads, so that the app's own timers and times run on
    // it from the start.
    await page.clock.install()
    await startWithBasket(page, sandbox, { lines, vouchers: ['FREESIDE'] })
    await button(page, 'Swap Oven Chips').click()
    await addFromCard(page, 'Garlic Bread')
    // Within a second, a line takes another press for a double tap.
    await page.clock.fastForward(1000)
    await button(page, 'Swap Garlic Bread').click()
    await scrollToCard(page, 'Cheesy Garlic Bread')
    // After an hour the app asks for a new menu, and then for new prices.
    for (const { sizes } of sandbox.state.data.products) sizes[0].price += 100
    // Moving the system time does not fire the page's timers, so it takes the return to the
    // foreground to make the app notice that the hour has passed.
    await page.clock.setSystemTime(Date.now() + 70 * 60_000)
    await device.bringToForeground()
    // This total proves that the new prices have arrived while the swap is still open. Without the
    // wait, the swap could finish first and the case would not be tested.
    await expect(basketTotal(page)).toHaveText('$6.00')

    if (road === 'card') await addFromCard(page, 'Cheesy Garlic Bread')
    else {
      await openProduct(page, 'Cheesy Garlic Bread')
      await button(page, 'Add To Order').click()
    }
    // The garlic bread outside the voucher stays, and the one inside it makes way. A swap that
    // lost track of its line would leave three lines here or replace the wrong one.
    await expectCharged(sandbox, [GARLIC_BREAD, { productCode: 'SIDE.CHEESYBREAD' }])
    await expect(basketTotal(page)).toHaveText('$6.00')
    await expect(voucher).toContainText('Cheesy Garlic Bread')
  })
}

test('a voucher keeps an edited pizza, and a swapped side leaves its dip behind', async ({
  page,
  sandbox,
}) => {
  const dip = { action: 'Add', code: 'DIP.TRUFFLE', quantity: 1 } as const
  await startWithBasket(page, sandbox, {
    lines: [MARGHERITA, { productCode: 'PIZZA.CHEESE' }, { productCode: 'SIDE.CHIPS', options: [dip] }],
    vouchers: ['PICKUP', 'FREESIDE'],
  })
  await expect(basketTotal(page)).toHaveText('$22.00')

  await button(page, 'Edit Margherita').click()
  await button(page, 'Crust. Classic').click()
  await page.getByRole('radio', { name: 'Select Thin & Crispy' }).click()
  await button(page, /Save Changes/).click()
  await expect(basketEntry(page, 'Pickup Special')).toContainText('Thin & Crispy')
  // The pizza with its new crust has to stay in the deal at the same price. If it fell out, the
  // total would change.
  await expect(basketTotal(page)).toHaveText('$22.00')

  await button(page, 'Swap Oven Chips').click()
  await openProduct(page, 'Sweet Potato Chips')
  await button(page, 'Add To Order').click()
  await expect(basketEntry(page, 'Free Side')).toContainText('Sweet Potato Chips')
  // The total drops by $1.00 because the dip does not move to the new side. The voucher pays for
  // the side but not for what is added to it.
  await expect(basketTotal(page)).toHaveText('$21.00')
})

/**
 * Makes the half-and-half the one product that a swap offers. The array is emptied and refilled in
 * place, because assigning a new one to the local name would not reach the answer. An empty answer
 * stays as it is. Call it before the swap is opened, so that the edit is there when the products
 * are asked for.
 */
function allowHalfAndHalf(sandbox: Sandbox) {
  sandbox.edit<SwapSetProductsQuery>('swapSetProducts', ({ swapSetProducts }) => {
    const [pizza] = swapSetProducts ?? []
    if (pizza) swapSetProducts?.splice(0, Infinity, { ...pizza, code: 'PIZZA.HALFNHALF' })
  })
}

async function chooseHalves(page: Page, ...pizzas: string[]) {
  for (const pizza of pizzas) {
    // A half that has been filled must no longer carry this name, so the first match is the next
    // one to fill and the pizzas go in the order given.
    await button(page, 'Select Pizza').first().click()
    await page.getByTestId(`half-pizza.${pizza}.touchable`).click()
  }
}

test('a voucher’s pizza is swapped for a half-and-half, which ends on the basket', async ({
  page,
  sandbox,
}) => {
  allowHalfAndHalf(sandbox)
  await startWithBasket(page, sandbox, { lines: [MARGHERITA], vouchers: ['PICKUP'] })
  await button(page, 'Swap Margherita').click()
  await openProduct(page, 'Half & Half')
  await chooseHalves(page, 'Tropical', 'Double Pepperoni')
  await button(page, 'Save Changes').click()

  await expect(basketEntry(page, 'Pickup Special').getByText('Tropical')).toBeVisible()
  await expectCharged(sandbox, [{ productCode: 'PIZZA.HALFNHALF' }])
})

test('a product lands in the deal that it was chosen for, and cannot leave it as a half-and-half', async ({
  page,
  sandbox,
}) => {
  sandbox.setFlags({ ProductScrollerHalfnHalf: true })
  const deal = basketEntry(page, 'Pickup Special')
  await startWithBasket(page, sandbox, { lines: [GARLIC_BREAD], vouchers: ['MEAL', 'PICKUP'] })
  // The press is scoped to one deal because the basket holds two vouchers. The pizza has to land
  // in the deal whose button was pressed.
  await deal.getByRole('button', { name: 'Choose a medium pizza' }).click()
  await openProduct(page, 'Tropical')
  // The size shows that the product screen is open. Without that wait, the check for the hidden
  // button would pass before the screen had drawn.
  await expect(button(page, 'Size. Medium')).toBeVisible()
  await expect(button(page, "Make it Half 'n' Half")).toBeHidden()
  await button(page, 'Add To Order').click()

  await expect(deal).toContainText('Tropical')
})

test('a half-and-half for a deal opens in the size that the deal is for', async ({ page, sandbox }) => {
  allowHalfAndHalf(sandbox)
  await startWithBasket(page, sandbox, { lines: [GARLIC_BREAD], vouchers: ['TWOLARGE'] })
  // Both slots are empty, so two buttons may match. The test chooses no size afterwards: the
  // half-and-half has to open as a large one to fill the slot.
  await button(page, /Choose a large pizza/)
    .first()
    .click()
  await openProduct(page, 'Half & Half')
  await chooseHalves(page, 'Tropical', 'Double Pepperoni')
  await button(page, 'Add To Order').click()

  await expect(basketEntry(page, 'Two Large Pizzas')).toContainText('Tropical')
})

test('Apply waits for the voucher that is being added', async ({ page, sandbox }) => {
  await startWithBasket(page, sandbox, { lines: [GARLIC_BREAD] })
  // The held validation keeps the first voucher in the making while Apply is pressed again and a
  // second code is entered with the keyboard.
  const validation = sandbox.hold('validateBasket')
  await applyVoucher(page, 'FREESIDE')
  await expect(page.getByTestId('order-details-loading')).toBeVisible()
  await button(page, 'Apply').click()
  const field = page.getByRole('textbox', { name: 'Enter Voucher Code' })
  await field.fill('WELCOME')
  await field.press('Enter')
  validation.release()

  // The voucher makes the garlic bread free, so $5.00 becomes $0.00. Waiting for this total comes
  // first, since the absence of the second voucher would prove nothing while the first was still
  // pending.
  await expect(basketTotal(page)).toHaveText('$0.00')
  await expect(basketEntry(page, 'Free Side')).toHaveCount(1)
  await expect(basketEntry(page, 'Welcome Gift')).toHaveCount(0)
})

test('a refused voucher says why, and the gates stop a small order and alcohol alone', async ({
  page,
  sandbox,
  device,
}) => {
  sandbox.setFlags({ AlcoholRulesRestriction: true })
  await startWithBasket(page, sandbox, {
    lines: [GARLIC_BREAD, { productCode: 'DRINK.LAGER' }],
    serviceMethod: 'Delivery',
  })

  await applyVoucher(page, 'PICKUP')
  await expect(page.getByTestId('voucher-code-error-text')).toContainText('PICKUP')
  await expect(basketTotal(page)).toHaveText('$16.95')

  await pressCheckout(page)
  // The $16.95 in the basket is below the minimum, which stops the checkout before payment.
  await expect(device.dialog).toContainText('minimum delivery amount of $22.00')
  await device.answerDialog('OK')

  await button(page, 'Remove Garlic Bread').click()
  await expect(basketTotal(page)).toHaveText('$11.95')
  const field = page.getByRole('textbox', { name: 'Enter Voucher Code' })
  // The refused code gives way to a letter, and then to an empty field, which must not keep the
  // next press from reaching its gate.
  await field.fill('W')
  await field.clear()
  await pressCheckout(page)
  // At $11.95 the order is still below the minimum, yet this dialog comes up, so the rule on
  // alcohol is applied before the one on the amount.
  await expect(device.dialog).toContainText('Alcohol can only be ordered together with food')
  await device.answerDialog('OK')
  await expect(page.getByTestId('menu-pages-list')).toBeVisible()
})

test('the upsell is offered once, and payment waits for what it adds', async ({ page, sandbox, device }) => {
  sandbox.setFlags({ HardUpsell: true })
  await startWithBasket(page, sandbox, { lines: [MARGHERITA] })
  await expect(basketEntry(page, 'Margherita')).toBeVisible()
  await pressCheckout(page)

  const validation = sandbox.hold('validateBasket')
  await page.getByRole('checkbox', { name: /^Oven Chips/ }).click()
  await button(page, 'Add to My Order').click()
  // Waiting for the request proves that the side has been sent for pricing. Only then does a
  // hidden payment page show that the app is holding back, and not that the press is still being
  // handled.
  await expectCharged(sandbox, [MARGHERITA, { productCode: 'SIDE.CHIPS' }])
  await expect(paymentPage(page)).toBeHidden()
  validation.release()
  await expect(paymentPage(page)).toBeVisible()

  await device.pressBack()
  // The first press leads back to the upsell, and the second from there to the basket.
  await expect(page.getByRole('checkbox')).toHaveCount(3)
  await device.pressBack()
  // The pizza at $14.00 and the chips at $5.50. The next checkout goes straight to payment, as the
  // upsell has had its turn.
  await expect(basketTotal(page)).toHaveText('$19.50')
  await pressCheckout(page)
  await expect(paymentPage(page)).toBeVisible()
})

test('the quick cart closes only by choice, and goes straight to payment', async ({
  page,
  sandbox,
  device,
}) => {
  sandbox.setFlags({ QuickCartEnabled: true, HardUpsell: true, NativeAppBasketAddOns: true })
  await startPickupOrder(page)
  await openBasket(page)
  // An order without a line cannot be placed.
  await expect(button(page, 'Place Order')).toBeDisabled()

  // The cart has to stay open after this press, because the drink is added from inside it.
  await device.pressBack()
  await page.getByRole('group', { name: 'Cola', exact: true }).getByRole('button', { name: 'Add' }).click()
  await expect(basketTotal(page)).toHaveText('$4.00')
  await expect(button(page, 'Restart order')).toBeHidden()

  await button(page, 'Close').click()
  await expect(page.getByTestId('popup-modal')).toBeHidden()

  await openBasket(page)
  // The upsell is switched on as well, but payment has to open without it coming in between.
  await button(page, 'Place Order').click()
  await expect(paymentPage(page)).toBeVisible()
})

test('a product that the next store does not make is named as it leaves the basket', async ({
  page,
  sandbox,
  device,
}) => {
  sandbox.setClock('2026-03-04T12:00:00+11:00')
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await addFromCard(page, 'Cheesy Garlic Bread')
  // Both lines have their price before the store changes, so what the next store leaves out is
  // taken from a settled basket.
  await expect(page.getByText('2 items | $12.00')).toBeVisible()
  await button(page, /^Pick Up.*Harbourside/i).click()
  await button(page, 'Change Order Details').click()
  await choosePickupStore(page, 'Fernleigh')
  await orderNow(page)

  await expect(device.dialog).toContainText('Left out of your order')
  await expect(device.dialog).toContainText('Garlic Bread is not available.')
  await device.answerDialog('OK')
  await openBasket(page)
  // Of the $12.00, the $5.00 side is gone. The total is needed to tell which one left, since the
  // text in the dialog would also match a message about the cheesy garlic bread.
  await expect(basketTotal(page)).toHaveText('$7.00')
})

test('a basket whose menu does not load shows its lines, and asks for the menu again', async ({
  page,
  sandbox,
}) => {
  sandbox.fail('menuTransitional', { status: 500 })
  await startWithBasket(page, sandbox, { lines: [MARGHERITA, GARLIC_BREAD], vouchers: ['PICKUP'] })
  // Names, prices and the voucher have to show even though the menu has failed.
  await expect(basketEntry(page, 'Pickup Special')).toContainText('Margherita')
  await expect(basketEntry(page, 'Garlic Bread')).toContainText('$5.00')

  // The launch itself asks more than once, so the backend recovers only after the press.
  await button(page, /^Try again/).click()
  sandbox.restore()
  // The button to edit a line serves as the sign that the menu has come, and checkout is pressed
  // only after it.
  await expect(button(page, 'Edit Garlic Bread')).toBeVisible()
  await pressCheckout(page)
  await expect(paymentPage(page)).toBeVisible()
})

test.describe('the nutrition page opens above the order', () => {
  // Waits until the page is gone before it returns, so that the caller can check which screen lies
  // beneath it.
  async function readAndClose(page: Page, device: Device) {
    const heading = device.webView('webview-scene').getByRole('heading', { name: 'Nutrition and allergens' })
    await expect(heading).toBeVisible()
    await button(page, 'close webview').click()
    await expect(heading).toBeHidden()
  }

  test('from the add-ons and from a product', async ({ page, sandbox, device }) => {
    sandbox.setFlags({ NativeAppBasketAddOns: true, InlineUpsellProductInformation: true })
    await startWithBasket(page, sandbox, { lines: [GARLIC_BREAD] })
    await button(page, 'Product Information').click()
    await readAndClose(page, device)

    await button(page, 'Edit Garlic Bread').click()
    await button(page, 'Nutritional & Allergens').click()
    await button(page, 'View Nutritional Info & Allergens').click()
    await readAndClose(page, device)
    // The product has to be still open for editing under the page that was closed.
    await expect(button(page, 'Save Changes')).toBeVisible()
  })

  test('from the web menu', async ({ page, sandbox, device }) => {
    sandbox.setFlags({ NativeAppMenuWebView: true })
    await startPickupOrder(page)
    const menu = device.webView('menu-web-scene')
    await menu.getByRole('button', { name: 'Nutrition and allergens' }).click()
    await readAndClose(page, device)
    await expect(menu.getByRole('heading', { name: 'Pizzas' })).toBeVisible()
  })
})

test.describe('back from checkout, which no upsell follows, leads to the basket', () => {
  const pressTab = (page: Page) => page.getByRole('tab', { name: /^My Order/ }).click()
  // The order bar and the quick cart may both have this button in the page, so hidden ones are
  // filtered out and the last visible one is pressed.
  const placeOrder = (page: Page) => button(page, 'Place Order').filter({ visible: true }).last().click()

  type Road = { flags?: Record<string, boolean>; open: (page: Page) => Promise<unknown> }
  const ROADS: Record<string, Road> = {
    'the basket': {
      open: async (page) => {
        await pressTab(page)
        await pressCheckout(page)
      },
    },
    'the quick cart': {
      flags: { QuickCartEnabled: true },
      open: async (page) => {
        await pressTab(page)
        await placeOrder(page)
      },
    },
    'the order bar, with a quick cart': {
      flags: { QuickCartEnabled: true, EnableMenuPlaceOrderAndShoppingCartButtons: true },
      open: placeOrder,
    },
    'the upsell, with a quick cart': {
      flags: { QuickCartEnabled: true, EnableMenuPlaceOrderAndShoppingCartButtons: true, HardUpsell: true },
      open: async (page) => {
        await placeOrder(page)
        // `all()` does not wait and would return an empty list on a screen still loading, so the
        // three offers are awaited first. Taking all of them leaves nothing to offer on the way
        // back.
        await expect(page.getByRole('checkbox')).toHaveCount(3)
        for (const offer of await page.getByRole('checkbox').all()) await offer.click()
        await button(page, 'Add to My Order').click()
      },
    },
  }

  for (const [road, { flags = {}, open }] of Object.entries(ROADS)) {
    test(`after ${road}`, async ({ page, device, sandbox }) => {
      sandbox.setFlags(flags)
      // With no offers there is no upsell between the basket and the payment page. The road that
      // does go through the upsell keeps them.
      if (!flags.HardUpsell) sandbox.state.data.offers = []
      await startPickupOrder(page)
      await openCategory(page, 'Sides')
      await addFromCard(page, 'Garlic Bread')
      // The second product keeps the basket from being empty once the garlic bread is removed.
      await addFromCard(page, 'Cheesy Garlic Bread')
      await expect(page.getByRole('tab', { name: /^My Order/ })).toContainText('2')
      await open(page)
      await expect(paymentPage(page)).toBeVisible()

      await device.pressBack()
      // The press succeeds only if the way back ended on the basket, since that is where a line
      // can be removed.
      await button(page, 'Remove Garlic Bread').click()
      await expect(basketEntry(page, 'Garlic Bread')).toBeHidden()
      // The payment page has to be gone altogether. One that stayed hidden beneath the basket
      // would still be counted.
      await expect(paymentPage(page)).toHaveCount(0)
    })
  }

  test('after the web menu', async ({ page, device, sandbox }) => {
    sandbox.setFlags({ NativeAppMenuWebView: true })
    sandbox.state.data.offers = []
    await startPickupOrder(page)
    const site = device.webView('menu-web-scene')
    // The order of these presses matters: the shop opens the menu, the product is added, and then
    // the checkout can begin.
    for (const name of [/^The Whole Shop/, /^Add to order/, /^Checkout/]) {
      await site.getByRole('button', { name }).click()
    }
    await expect(paymentPage(page)).toBeVisible()

    await device.pressBack()
    await expect(site.getByRole('button', { name: 'Checkout' })).toBeVisible()
  })
})

test('the basket outlives a restart of the app, but not of the order', async ({ page, device }) => {
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openBasket(page)
  await expect(basketTotal(page)).toHaveText('$5.00')
  // The reload has to wait until the priced basket has been written to the local storage. A
  // restart before that could bring back a basket without its price, or none.
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('persist:vantarosApplication')))
    .toContain('priceExcludingTaxes')

  await page.reload()
  await expect(basketEntry(page, 'Garlic Bread')).toContainText('$5.00')

  // Restarting the order asks first and then ends on the home screen, where a new order begins.
  await button(page, 'Restart order').click()
  await device.answerDialog('Restart order')
  await expect(button(page, 'Pick Up')).toBeVisible()
})
