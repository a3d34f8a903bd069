import type { Page } from '@playwright/test'

/** The flags of the address package's delivery search, with these of its options on. */
export function deliverySearchFlags(provider: 'Google' | 'AzureMaps', ...options: string[]) {
  const names = ['Feature', `Use${provider}AddressProvider`, ...options]
  return Object.fromEntries(names.map((name) => [`DeliveryAddressSearch-${name}`, true]))
}

/** Launches the app and goes from the classic home screen to the delivery search. */
export async function openDeliverySearch(page: Page) {
  await page.goto('/')
  await page.getByRole('button', { name: 'Delivery', exact: true }).click()
}

export async function choosePrediction(page: Page, typed: string, prediction: string | RegExp = typed) {
  await page.getByRole('searchbox').fill(typed)
  await page.getByRole('button', { name: prediction }).first().click()
}
