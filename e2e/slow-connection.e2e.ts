/*
 * Journeys that hold translation files back in the sandbox and look at what the app shows in the
 * meantime. Each test starts its hold before the screen in question asks for the texts, checks the
 * waiting state, and then usually releases them to see the screen complete. Where a hold is never
 * released, reaching the end of the journey is itself the proof that nothing waited for that
 * namespace.
 */
import type { Sandbox } from '../sandbox/createSandbox'
import { enterDetails, openCheckout, payWith } from './support/checkoutSteps'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { startPickupOrder } from './support/orderSteps'

/** The files of a namespace, for the market's English and for English itself. Gives the way to let them through. */
function holdTexts(sandbox: Sandbox, namespace: string) {
  // Both files are held, so neither can stand in for the other. The name is encoded as in a URL:
  // "More Screen" is held at /translations/en-AU/More%20Screen.json and
  // /translations/en/More%20Screen.json.
  const files = ['en-AU', 'en'].map((culture) =>
    sandbox.hold(`/translations/${culture}/${encodeURIComponent(namespace)}.json`),
  )
  return () => files.forEach((file) => file.release())
}

// The app never gives up on a file, so whatever waits for one that is held waits for ever.
test.beforeEach(({ page }) => page.addInitScript(() => (AbortController.prototype.abort = () => {})))

test('a screen that waits for its texts can be left, and links are followed', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ customers: true })
  const releaseTexts = holdTexts(sandbox, 'store-search')
  const pickUp = page.getByRole('button', { name: 'Pick Up' })
  await page.goto('/')
  await pickUp.click()
  await expect(page.getByRole('progressbar')).toBeVisible()
  await page.getByRole('button', { name: 'back' }).click()
  await pickUp.click()
  // The link arrives while the search screen is still waiting, so the login has to open over an
  // unfinished screen.
  await device.openLink('vantaros://login')
  await expect(page.getByTestId('webview-login')).toBeVisible()

  await device.pressBack()
  await pickUp.click()
  releaseTexts()
  await expect(page.getByRole('searchbox')).toBeVisible()
})

test('no screen waits for texts that have a default', async ({ page, sandbox }) => {
  // The release functions are dropped on purpose: these files stay held to the end of the test.
  for (const namespace of ['tracker', 'More Screen', 'more']) holdTexts(sandbox, namespace)
  await startPickupOrder(page)
  await page.getByRole('tab', { name: 'More' }).click()
  await expect(page.getByRole('button', { name: 'Privacy Policy' })).toBeVisible()

  await page.getByRole('tab', { name: 'Menu', exact: true }).click()
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
})

test('a forced upgrade does not wait for its texts', async ({ page, sandbox }) => {
  sandbox.setFlags({ NativeAppForceUpgrade: true })
  const releaseTexts = holdTexts(sandbox, 'forced-upgrade')
  await page.goto('/')

  await expect(page.getByRole('button', { name: 'Update on Google Play' })).toBeVisible()
  // The button is already there without the file, while the heading appears only after the release
  // below.
  await expect(page.getByRole('heading')).toBeHidden()
  releaseTexts()
  await expect(page.getByRole('heading', { name: 'Time for a fresh one' })).toBeVisible()
})

test('a screen waits for its own texts alone, and for all of them', async ({ page, sandbox }) => {
  // A culture's file holds only what its language's does not say.
  sandbox.fail('/translations/en-AU', { body: '{"Market":"Australia"}' })
  // Never released, so a search screen that also waited for the menu's texts would fail here.
  holdTexts(sandbox, 'menu')
  const releaseTexts = holdTexts(sandbox, 'store-search')
  await page.goto('/')
  await page.getByRole('button', { name: 'Pick Up' }).click()
  await expect(page.getByRole('progressbar')).toBeVisible()
  releaseTexts()

  await page.getByRole('searchbox', { name: 'Search by Suburb or Postcode' }).fill('Harbourside')
  await expect(page.getByRole('button', { name: /^Harbourside/ }).first()).toBeVisible()
})

test('an outage shows that its texts are on their way', async ({ page, device, sandbox }) => {
  const releaseTexts = holdTexts(sandbox, 'validation')
  await page.goto('/')
  // Home has to be up first, so that the outage meets a running app and not a starting one.
  await expect(page.getByRole('button', { name: 'Pick Up' })).toBeVisible()
  sandbox.setFlags({ 'oops-all': true })
  await device.sendToBackground()
  await device.bringToForeground()
  await expect(page.getByRole('progressbar')).toBeVisible()
  releaseTexts()

  await expect(page.getByRole('heading', { name: 'Sorry about this' })).toBeVisible()
})

test('a payment cannot be left while its restored checkout waits for texts', async ({
  page,
  device,
  sandbox,
}) => {
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  await enterDetails(device, 'Ann')
  await payWith(device, 'Bank')
  // Reloading before the saved navigation says "paying" would restore an earlier step.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('NAVIGATION_STATE'))).toContain('"paying"')
  await page.evaluate(() => {
    // Texts kept from the first visit would spare the reloaded app its wait. Object.keys gives a
    // separate array, so deleting does not disturb the loop.
    for (const key of Object.keys(localStorage)) if (key.startsWith('translations:')) delete localStorage[key]
  })
  const releaseTexts = holdTexts(sandbox, 'checkout')
  await page.reload()
  await expect(page.getByRole('progressbar')).toBeVisible()
  await expect(page.getByRole('button', { name: 'back' })).toBeHidden()
  // Pressed while the texts are still held; the web view expected below shows that the checkout
  // was not left.
  await device.pressBack()
  releaseTexts()

  await expect(page.getByTestId('webview-checkout')).toBeVisible()
})
