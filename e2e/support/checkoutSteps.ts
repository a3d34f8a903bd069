import type { Page } from '@playwright/test'
import { openBasket, pressCheckout } from './basketSteps'
import type { Device } from './Device'
import { expect } from './fixture'

export const checkoutPage = (device: Device) => device.webView('webview-checkout')

/** From the details step to the payment step, as whoever the form suggests unless a name is given. */
export async function enterDetails(device: Device, name?: string) {
  const site = checkoutPage(device)
  if (name) await site.getByLabel('Name').fill(name)
  await site.getByRole('button', { name: 'Continue to payment' }).click()
  await expect(site.getByRole('heading', { name: 'How will you pay?' })).toBeVisible()
}

export async function payWith(device: Device, method: 'Cash' | 'Card' | 'Bank') {
  const site = checkoutPage(device)
  await site.getByRole('radio', { name: new RegExp(`^${method}`) }).check()
  await site.getByRole('button', { name: /^Place order/ }).click()
}

export async function expectOrderPlaced(page: Page, device: Device) {
  await expect(checkoutPage(device).getByRole('heading', { name: /^Thank you/ })).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Order Placed' })).toBeVisible()
}

/** From the details step to the tracker, paying cash. */
export async function completeCheckout(page: Page, device: Device) {
  await enterDetails(device)
  await payWith(device, 'Cash')
  await expectOrderPlaced(page, device)
}

/** From any tab, through the basket, to the details step. */
export async function openCheckout(page: Page) {
  await openBasket(page)
  await pressCheckout(page)
  await expect(page.getByRole('heading', { name: 'My Details' })).toBeVisible()
}
