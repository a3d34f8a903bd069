/*
 * Journeys through the app's start: the home screen, its fit on a narrow phone, and the ways to a
 * newer version. Flags, the phone's state and failing answers are set before the first load, so
 * the app meets them from the beginning. The upgrade tests end either at the update button or at
 * the store links that the simulated phone has recorded.
 */
import { expect, test } from './support/fixture'

test('the app starts on home', async ({ page }) => {
  await page.goto('/')

  await expect(page.getByRole('heading', { name: 'Start Your Order' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Delivery' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Pick Up' })).toBeVisible()
})

test("home's buttons fit the narrowest phones in a long language", async ({ page, device, sandbox }) => {
  sandbox.setFlags({ customers: true })
  await device.set({ country: 'FR' })
  await page.addInitScript(() => {
    // Init scripts run in every frame, so the check keeps the language to the app's own page.
    if (window === window.top) localStorage.USER_LANGUAGE = 'fr'
  })
  await page.setViewportSize({ width: 320, height: 568 })
  await page.goto('/')
  await page.getByRole('button', { name: 'Reject all' }).click()

  for (const name of ['Se connecter', 'S’inscrire', 'Livraison', 'À emporter']) {
    // A ratio of 1 asks for the whole button in view; by default a sliver would do.
    await expect(page.getByRole('button', { name, exact: true })).toBeInViewport({ ratio: 1 })
  }
})

test('a banner leads to a newer version in the store', async ({ page, sandbox, device }) => {
  sandbox.setFlags({ ShowAppUpdateBanner: true })
  sandbox.state.storeVersion = '1.1'
  await page.goto('/')

  await page.getByText('Update today').click()

  // Comparing the whole list also proves that the link was opened just once.
  await expect.poll(() => device.openedUrls()).toEqual(['market://details?id=example.vantaros.sandbox'])
})

test('a backend that no longer serves this version forces the upgrade', async ({ page, sandbox, device }) => {
  sandbox.fail('storeSearch', { error: 'Too old', code: 'APP_UPDATE_REQUIRED' })
  await page.goto('/')
  await page.getByRole('button', { name: 'Pick Up' }).click()
  await page.getByRole('searchbox').fill('Harbourside')
  await expect(page.getByTestId('search-failed')).toBeVisible()
  await expect.poll(() => sandbox.events('UBO.MOBILE.Flow.Error.GraphQL')).not.toHaveLength(0)

  // The failed search stays on screen until it is left, and the update button is expected after
  // that.
  await device.pressBack()

  await expect(page.getByRole('button', { name: 'Update on Google Play' })).toBeVisible()
})

test('a forced upgrade cannot be left', async ({ page, sandbox, device }) => {
  sandbox.setFlags({ NativeAppForceUpgrade: true })
  await device.set({ os: 'ios' })
  await page.goto('/')

  const update = page.getByRole('button', { name: 'Update on the App Store' })
  await expect(update).toBeVisible()
  // Back comes before the tap, so the tap succeeds only if the screen has stayed.
  await device.pressBack()
  await update.click()

  await expect
    .poll(() => device.openedUrls())
    .toEqual(['itms-apps://apps.apple.com/id/app/vantaros/id1000000001?l=id'])
})
