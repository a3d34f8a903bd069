/*
 * Checks how a member's free pizza rewards are redeemed, filled, limited and lost, and how the
 * points display follows the basket. The tests begin with `startAsMember`, which sets flags and
 * points in the sandbox, remembers the customer and then starts the app with a filled basket. From
 * there they mostly read the basket total and count the reward entries. With the default lines the
 * basket costs $19.00, and $5.00 once the pizza is free.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { POINTS_PER_PIZZA } from '../sandbox/data/customers'
import { rememberCustomer, untilSignedIn } from './support/accountSteps'
import { basketEntry, basketTotal, startWithBasket } from './support/basketSteps'
import { expect, test } from './support/fixture'
import { openProduct } from './support/menuSteps'

const MARGHERITA = { productCode: 'PIZZA.MARGHERITA', sizeCode: 'MEDIUM' }
const GARLIC_BREAD = { productCode: 'SIDE.GARLICBREAD' }

/**
 * `exact` counts for string names. Playwright ignores it when the name is a regular expression, so
 * patterns carry their own anchors.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const rewards = (page: Page) => page.getByText('Free Pizza Reward')
/**
 * Pressing the button named "logout" leads to the account and signs nobody out; that takes "Sign
 * Out" and its confirmation there.
 */
const openAccount = (page: Page) => button(page, 'logout').click()

async function startAsMember(
  page: Page,
  sandbox: Sandbox,
  { freePizzas = 1, lines = [MARGHERITA, GARLIC_BREAD] } = {},
) {
  sandbox.setFlags({ 'loyalty-backend': true, LoyaltyV2Enabled: true, NavigateMyAccountFromHeader: true })
  // Each customer gets the same balance, so it doesn't matter which one is remembered. Points are
  // set before the app starts and can read them.
  for (const customer of sandbox.state.data.customers) customer.points = freePizzas * POINTS_PER_PIZZA
  await rememberCustomer(page, sandbox)
  await untilSignedIn(page, () => startWithBasket(page, sandbox, { lines }))
}

test('a free pizza is redeemed, and lost again on signing out', async ({ page, sandbox }) => {
  await startAsMember(page, sandbox)
  await expect(page.getByText('Free Pizza Available')).toBeVisible()

  await button(page, 'Redeem').click()
  await expect(basketTotal(page)).toHaveText('$5.00')
  // The member began with points for exactly one pizza, so after redeeming the next one is the
  // full distance away.
  await expect(page.getByText('60pts away from a Free Pizza!')).toBeVisible()

  await openAccount(page)
  await button(page, 'Sign Out').click()
  await button(page, 'Confirm Sign Out').click()
  await expect(button(page, 'Create an account')).toBeVisible()
  // The medium Margherita is charged again: $14.00 on top of the garlic bread's $5.00.
  await expect(basketTotal(page)).toHaveText('$19.00')
  await expect(rewards(page)).toHaveCount(0)
})

test('a reward redeemed without a pizza is given one, and then another', async ({ page, sandbox }) => {
  const reward = basketEntry(page, 'Free Pizza Reward')
  await startAsMember(page, sandbox, { lines: [GARLIC_BREAD] })
  await button(page, 'Redeem').click()

  // The basket holds garlic bread alone, so the reward starts without a pizza and offers this
  // button to choose one.
  await button(page, /Choose a medium pizza/).click()
  await openProduct(page, 'Margherita')
  await button(page, 'Add To Order').click()
  await expect(reward).toContainText('Margherita')

  await button(page, 'Swap Margherita').click()
  await openProduct(page, 'Tropical')
  await button(page, 'Add To Order').click()
  await expect(reward).toContainText('Tropical')
  // Still the garlic bread's price, so neither the first pizza nor its replacement was charged.
  await expect(basketTotal(page)).toHaveText('$5.00')
})

test('an order takes five rewards at most', async ({ page, sandbox, device }) => {
  // Seven pizzas' worth of points leaves two after the fifth reward, so the sixth press is refused
  // for the limit and not for want of points.
  await startAsMember(page, sandbox, { freePizzas: 7 })

  for (const count of [1, 2, 3, 4, 5]) {
    await button(page, 'Redeem').click()
    await expect(rewards(page)).toHaveCount(count)
  }
  await button(page, 'Redeem').click()
  await expect(device.dialog).toContainText('Maximum 5 rewards can be added to order.')
  await device.answerDialog('OK')
  await expect(rewards(page)).toHaveCount(5)
})

test('trying again after a failure spends no second reward', async ({ page, sandbox }) => {
  await startAsMember(page, sandbox, { freePizzas: 2 })

  sandbox.fail('validateBasket', { error: 'The kitchen is not answering.' })
  await button(page, 'Redeem').click()
  // Waits until the app has reported the failure. Restoring the sandbox earlier could let the
  // first press succeed, and there would be no second try to test.
  await expect.poll(() => sandbox.events('UBO.MOBILE.Flow.Loyalty.VoucherDeclined')).not.toEqual([])

  sandbox.restore()
  await button(page, 'Redeem').click()
  await expect(basketTotal(page)).toHaveText('$5.00')
  await expect(rewards(page)).toHaveCount(1)
  // Of two affordable pizzas one must be left. Had the failed press spent points as well, this
  // offer would be gone.
  await expect(page.getByText('Free Pizza Available')).toBeVisible()
})

test('the rewards page puts a free pizza in the basket', async ({ page, sandbox }) => {
  await startAsMember(page, sandbox)

  await openAccount(page)
  await button(page, /^My Rewards/).click()
  await page.frameLocator('iframe').getByRole('button', { name: 'Redeem a free pizza' }).click()
  await expect(rewards(page)).toBeVisible()
  await expect(basketTotal(page)).toHaveText('$5.00')
})

test('the completion track follows the basket without asking again', async ({ page, sandbox }) => {
  await startAsMember(page, sandbox)
  await expect(page.getByRole('progressbar', { name: 'This order earns you 10 points' })).toBeVisible()

  // With the pricing held, the pizza leaves the list at once while the track keeps its old text.
  // After the release the basket is worth $5.00, so the track reads 5 and asks for $10.00 more,
  // which puts the goal at $15.00.
  const validation = sandbox.hold('validateBasket')
  await basketEntry(page, 'Margherita').getByRole('button', { name: 'Remove Margherita' }).click()
  await expect(basketEntry(page, 'Margherita')).toHaveCount(0)
  await expect(page.getByRole('progressbar', { name: 'This order earns you 10 points' })).toBeVisible()

  validation.release()
  const track = page.getByRole('progressbar', { name: 'Spend $10.00 more to earn 10 points' })
  await expect(track).toHaveAttribute('aria-valuenow', '5')
  // One request for the whole test: the new text is worked out from the repriced basket and the
  // answer the app already had.
  expect(sandbox.requests('loyaltyBasketInfo')).toHaveLength(1)
})
