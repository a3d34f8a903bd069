import type { Page } from '@playwright/test'
import type { ValidateBasketMutationVariables } from '#/graphql/generated/types'
import type { Sandbox } from '../sandbox/createSandbox'
import { openBasket } from './support/basketSteps'
import { expect, test } from './support/fixture'
import { choose, openCategory, openProduct, productPrice as price } from './support/menuSteps'
import { startPickupOrder } from './support/orderSteps'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })

/** The lines of the last basket that the backend was asked to validate. */
function expectOrdered(sandbox: Sandbox) {
  return expect.poll(() => {
    const variables = sandbox.requests('validateBasket').at(-1)?.variables as
      ValidateBasketMutationVariables | undefined
    return variables?.input.body.lines
  })
}

test('a pizza is customised up to the topping limit, and the price follows', async ({
  page,
  sandbox,
  device,
}) => {
  await startPickupOrder(page)
  await openCategory(page, 'Pizzas')
  await openProduct(page, 'Margherita')
  await expect(price(page)).toContainText('$14.00')

  await choose(page, 'Size', 'Large')
  await expect(price(page)).toContainText('$18.00')
  await choose(page, 'Crust', 'Deep Pan')
  await expect(price(page)).toContainText('$19.00')
  await choose(page, 'Sauce', 'Basil Pesto')
  await expect(price(page)).toContainText('$20.00')

  await button(page, 'Ingredients on this Pizza').click()
  const more = (topping: string) => button(page, `Increase ${topping} quantity`).last()
  async function add(...toppings: string[]) {
    // By key, because scrolling to a row brings in the header, which can move the row from under a pointer.
    for (const topping of toppings) await more(topping).press('Enter')
  }
  await add('Smoked Ham', 'Smoked Ham', 'Smoked Ham')
  await expect(more('Smoked Ham')).toBeDisabled()
  await add('Pepperoni', 'Pepperoni', 'Mushrooms', 'Mushrooms', 'Olives')
  await expect(device.dialog).toContainText('up to 10 toppings')
  await device.answerDialog('OK')
  await expect(price(page)).toContainText('$33.00')

  await button(page, 'Add To Order').click()

  await expectOrdered(sandbox).toMatchObject([
    {
      productCode: 'PIZZA.MARGHERITA',
      sizeCode: 'LARGE',
      base: { add: 'PAN', remove: 'CLASSIC' },
      sauce: { add: 'PESTO', remove: 'TOMATO' },
      toppings: [
        { action: 'Add', code: 'HAM', quantity: 3 },
        { action: 'Add', code: 'PEPPERONI', quantity: 2 },
        { action: 'Add', code: 'MUSHROOM', quantity: 2 },
      ],
    },
  ])
  await expect(page.getByTestId('product-container')).toHaveCount(0)
})

test('two different half-and-half pizzas are built, and one is edited', async ({ page, sandbox }) => {
  async function startHalves(...pizzas: string[]) {
    await openProduct(page, 'Half & Half')
    for (const pizza of pizzas) {
      await button(page, 'Select Pizza').first().click()
      await page.getByTestId(`half-pizza.${pizza}.touchable`).click()
    }
  }
  const halves = (...codes: string[]) => codes.map((productCode) => ({ productCode }))
  const first = {
    sizeCode: 'LARGE',
    base: { add: 'PAN' },
    portions: halves('PIZZA.MARGHERITA', 'PIZZA.TROPICAL'),
  }
  const second = { sizeCode: 'MEDIUM', portions: halves('PIZZA.WORKS', 'PIZZA.PEPPERONI') }

  await startPickupOrder(page)
  await openCategory(page, 'Pizzas')
  await startHalves('Margherita', 'Tropical')
  await choose(page, 'Size', 'Large')
  await choose(page, 'Crust', 'Deep Pan')
  await expect(page.getByTestId('label-price-product-PIZZA.HALFNHALF')).toContainText('$21.00')
  await button(page, 'Add To Order').click()

  await startHalves('The Whole Shop', 'Double Pepperoni')
  await expect(button(page, 'Crust. Classic')).toBeVisible()
  await button(page, 'Add To Order').click()
  await expectOrdered(sandbox).toMatchObject([first, second])

  await expect(page.getByTestId('half-scroller')).toHaveCount(0)
  await openBasket(page)
  await button(page, /^Edit/).first().click()
  await page.getByTestId('half.card-right.product.edit').click()
  await choose(page, 'Sauce', 'Smoky BBQ')
  await button(page, 'Save Changes').last().click()
  await expect(page.getByTestId('product-container')).toHaveCount(0)
  await button(page, 'Save Changes').click()

  const edited = [
    { productCode: 'PIZZA.MARGHERITA' },
    { productCode: 'PIZZA.TROPICAL', sauce: { add: 'BBQ' } },
  ]
  await expectOrdered(sandbox).toMatchObject([second, { ...first, portions: edited }])
})

test('the included dip is swapped and a second one added', async ({ page, sandbox }) => {
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await openProduct(page, 'Sticky Wings')

  await choose(page, 'Option. Aioli', 'Truffle Mayo')
  await expect(price(page)).toContainText('$10.00')
  await choose(page, 'Option', 'BBQ Dip')
  await button(page, 'Add To Order').click()

  const options = [
    { action: 'Remove', code: 'DIP.AIOLI' },
    { action: 'Add', code: 'DIP.TRUFFLE' },
    { action: 'Add', code: 'DIP.BBQ' },
  ]
  await expectOrdered(sandbox).toMatchObject([{ productCode: 'SIDE.WINGS', options }])
})

test('the premium crust is taken from its popup, with an add-on', async ({ page, sandbox }) => {
  sandbox.setFlags({ ComboUpsell: true })
  await startPickupOrder(page, 'Northgate')
  await openCategory(page, 'Pizzas')
  await openProduct(page, 'Margherita')
  await expect(page.getByTestId('crust-up-sell-card')).toBeVisible()

  await page.getByRole('dialog').getByRole('button', { name: 'Upgrade' }).click()
  await expect(page.getByText('Added to your pizza')).toBeVisible()
  await expect(price(page)).toContainText('$17.50')
  await page.getByRole('checkbox', { name: /^Garlic Bread/ }).click()
  await button(page, 'Add To Order').click()

  await expectOrdered(sandbox).toMatchObject([
    { base: { add: 'STUFFED' } },
    { productCode: 'SIDE.GARLICBREAD' },
  ])
  expect(sandbox.events('pcu-c-yes')).toHaveLength(1)
})
