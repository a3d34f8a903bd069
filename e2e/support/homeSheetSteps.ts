import type { Page } from '@playwright/test'
import { choosePrediction, deliverySearchFlags } from './deliverySearchSteps'
import { expect } from './fixture'
import { expectMenu } from './orderSteps'

export const HOME_SHEET_FLAGS = {
  LovableHome: true,
  'PickupStoreSearch-Feature': true,
  'PickupStoreSearch-UseGoogleAddressProvider': true,
  ...deliverySearchFlags('Google'),
}

export const addressSheet = (page: Page) => page.getByTestId('address-search-modal-sheet')

export const sheetButton = (page: Page, name: string | RegExp) =>
  addressSheet(page).getByRole('button', { name, exact: true })

/** From the sheet's pickup search, by the stores around Harbourside. */
export async function searchPickupStore(page: Page, store = 'Harbourside') {
  await page.getByRole('searchbox').fill('Harbourside')
  await page.getByTestId('pickup-predictions-list-item-0').click()
  await page
    .getByTestId('pickup-store-list')
    .getByRole('button', { name: new RegExp(`^${store}\\.`) })
    .first()
    .click()
}

/** From the home sheet to its order-time step. */
export async function choosePickupInSheet(page: Page, store?: string) {
  await sheetButton(page, 'Pick Up').click()
  await searchPickupStore(page, store)
}

/** From the home sheet to its order-time step. */
export async function chooseDeliveryInSheet(page: Page, address = '12 Wattle Street') {
  await sheetButton(page, 'Delivery').click()
  await choosePrediction(page, address)
}

/** On the order-time step, chooses tomorrow's last slot, which exists at any time of day, and starts. */
export async function orderLaterInSheet(page: Page) {
  const options = page.getByRole('listitem').getByRole('button')
  await page.getByTestId('order-later-expander-button').click()
  await page.getByRole('combobox', { name: 'Choose Date' }).click()
  await options.nth(1).click()
  await page.getByRole('combobox', { name: 'Choose Time' }).click()
  await options.last().click()
  await page.getByTestId('start-order-later-button').click()
}

export async function orderNowInSheet(page: Page) {
  await sheetButton(page, 'Now').click()
  await expect(addressSheet(page)).toBeHidden()
  await expectMenu(page)
}
