import type { Page } from '@playwright/test'
import type { Device } from './Device'
import { expect } from './fixture'

/** Back to the classic home screen, from however far it is. */
export async function goHome(page: Page, device: Device) {
  const pickUp = page.getByRole('button', { name: 'Pick Up', exact: true })
  await expect(async () => {
    if (!(await pickUp.isVisible())) await device.pressBack()
    await expect(pickUp).toBeVisible({ timeout: 1000 })
  }).toPass()
}

/** From the classic home screen to the store's order-time screen. */
export async function choosePickupStore(page: Page, store = 'Harbourside') {
  await page.getByRole('button', { name: 'Pick Up', exact: true }).click()
  await page.getByRole('searchbox').fill(store)
  await page
    .getByRole('button', { name: new RegExp(`^${store}`, 'i') })
    .first()
    .click()
}

export async function expectMenu(page: Page) {
  await expect(page.getByRole('tab', { name: 'Menu', exact: true, selected: true })).toBeVisible()
}

/** From the order-time screen to the menu. */
export async function orderNow(page: Page) {
  await page.getByRole('button', { name: 'Order Now' }).click()
  await expectMenu(page)
}

/** Launches the app and starts a pickup order for now, ending on the menu tab. */
export async function startPickupOrder(page: Page, store?: string) {
  await page.goto('/')
  await choosePickupStore(page, store)
  await orderNow(page)
}

/** From the classic home screen to the market's address form. */
export async function openAddressForm(page: Page) {
  await page.getByRole('button', { name: 'Delivery', exact: true }).click()
  await page.getByRole('button', { name: 'Add New Address', exact: true }).click()
}

/** Types into the fields of those names, in order. */
export async function fillFields(page: Page, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields)) {
    await page.getByRole('textbox', { name, exact: true }).fill(text)
  }
}

/** From the classic home screen, in Australia, to the order-time screen. */
export async function chooseDeliveryAddress(page: Page, street = 'Wattle Street', suburb = 'Harbourside') {
  await openAddressForm(page)
  await fillFields(page, { 'Street Number': '12', Street: street, Suburb: suburb })
  await page.getByRole('button', { name: 'Find Address' }).click()
  await page.getByRole('button', { name: `12 ${street}` }).click()
}

/** Launches the app and starts a delivery order for now, ending on the menu tab. */
export async function startDeliveryOrder(page: Page, street?: string, suburb?: string) {
  await page.goto('/')
  await chooseDeliveryAddress(page, street, suburb)
  await orderNow(page)
}
