/*
 * Weighs the script heap of one phone after 2 orders and again after 20, to show how much memory
 * the app keeps per order. Each order is placed through the screens, from choosing a store to the
 * button for a new order, so the next can start where the last ended.
 */
import assert from 'node:assert/strict'
import type { Browser } from '@playwright/test'
import times from 'lodash/times'
import { completeCheckout, openCheckout } from '../../e2e/support/checkoutSteps'
import { Device } from '../../e2e/support/Device'
import { addFromCard, openCategory } from '../../e2e/support/menuSteps'
import { choosePickupStore, orderNow } from '../../e2e/support/orderSteps'
import { Phone } from '../Phone'
import { ratio, repeat } from '../results'

const REPEATS = 3

async function placeOrder({ page }: Phone) {
  await choosePickupStore(page)
  await orderNow(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  await completeCheckout(page, new Device(page))
  await page.getByRole('button', { name: 'New Order' }).click()
}

async function weighOrders(phone: Phone) {
  // `orders` is a total, not an addition: going from 2 to 20 places 18 more. The sandbox's own
  // count then confirms that they all arrived.
  async function megabytesAfter(orders: number) {
    await repeat(orders - phone.sandbox.state.orders.size, () => placeOrder(phone))
    assert.equal(phone.sandbox.state.orders.size, orders)
    return (await phone.heapBytes()) / 1e6
  }

  phone.sandbox.setFlags({ HardUpsell: false })
  await phone.page.goto('/')
  const baseline = await megabytesAfter(2)
  // The baseline has to be weighed first, since both figures come from the same phone and its
  // orders only add up.
  return { baseline, subject: await megabytesAfter(20) }
}

export async function measureHeap(browser: Browser) {
  // Nothing is timed here, so the repeats run side by side and at full speed.
  const samples = await Promise.all(times(REPEATS, () => Phone.lend(browser, weighOrders)))
  return [ratio('Script heap after 20 orders, against after 2', 1.2, samples, 'MB')]
}
