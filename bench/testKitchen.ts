import assert from 'node:assert/strict'
import type { Browser } from '@playwright/test'
import { choosePickupStore } from '../e2e/support/orderSteps'
import { Phone } from './Phone'
import type { Pair } from './results'

const STORE = 'Test Kitchen'
const LARGE_MENU_WAIT_MS = 60_000

export const CARD = '[data-testid$=".menuCard"]'

export const pizzasTile = ({ page }: Phone) => page.getByTestId('Pizzas.touchableOpacity')

/** Starts an order at the store whose menu is one category of so many pizzas, ending on the menu's tiles. */
export async function orderFromMenuOf(size: number, phone: Phone) {
  const { page, sandbox } = phone
  const store = sandbox.state.data.stores.find(({ name }) => name === STORE)
  assert.ok(store, `The sandbox has no ${STORE}`)
  store.generatedMenuSize = size

  await page.goto('/')
  await choosePickupStore(page, STORE)
  await page.getByRole('button', { name: 'Order Now' }).click()
  await pizzasTile(phone).waitFor({ timeout: LARGE_MENU_WAIT_MS })
}

/** Lends two phones, each prepared with its own amount. */
export function lendPair<Outcome>(
  browser: Browser,
  amounts: Pair<number>,
  prepare: (amount: number, phone: Phone) => Promise<void>,
  run: (phones: Pair<Phone>) => Promise<Outcome>,
): Promise<Outcome> {
  return Phone.lend(browser, (subject) =>
    Phone.lend(browser, async (baseline) => {
      await prepare(amounts.subject, subject)
      await prepare(amounts.baseline, baseline)
      return run({ subject, baseline })
    }),
  )
}
