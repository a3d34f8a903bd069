import type { FrameLocator } from '@playwright/test'
import { LOOK_ALIKE_ORIGIN, ORIGINS } from '../sandbox/origins'
import { reveals } from '../test/hostileInput'
import { IDENTITY_PROVIDER_FLAGS, loginPage, storeToken, untilSignedIn } from './support/accountSteps'
import {
  checkoutPage,
  completeCheckout,
  enterDetails,
  expectOrderPlaced,
  openCheckout,
  payWith,
} from './support/checkoutSteps'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { startPickupOrder } from './support/orderSteps'

async function followLink(frame: FrameLocator, address: string) {
  await frame
    .locator('main')
    .evaluate(
      (main, href) => main.appendChild(Object.assign(document.createElement('a'), { href })).click(),
      address,
    )
}

async function visitHostilePage(frame: FrameLocator, address: string, messages: string[] = []) {
  await followLink(
    frame,
    `${address}?${new URLSearchParams(messages.map((text) => ['post', text])).toString()}`,
  )
  await expect(frame.getByRole('heading', { name: 'What this page could steal' })).toBeVisible()
}

async function expectNoLoot(frame: FrameLocator) {
  const loot: unknown = JSON.parse(await frame.locator('#loot').innerText())
  expect(loot).toEqual({ address: expect.not.stringMatching(/#|basketId/), bridge: {}, events: [] })
}

test.beforeEach(async ({ page, sandbox }) => {
  sandbox.setFlags({
    ForgeRockIdentityProvider: true,
    UniversalAuthentication: true,
    EnableViewMyOrderOnHomeScreen: true,
  })
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
})

test('outside pages in the checkout get nothing and change nothing', async ({ page, device }) => {
  const site = checkoutPage(device)
  await enterDetails(device)

  await visitHostilePage(site, `${LOOK_ALIKE_ORIGIN}/nativeAppCheckout/payment`, [
    'tracker',
    'error',
    'login',
  ])
  await expectNoLoot(site)
  await expect(page.getByRole('heading', { name: 'Payment' })).toBeVisible()
  await device.pressBack()
  await expect(site.locator('#total')).toHaveText('$5.00')

  await payWith(device, 'Card')
  await expect(page.getByRole('dialog', { name: 'Card' })).toBeVisible()
  await visitHostilePage(site, `${ORIGINS.outside}/hostile`)
  await page.getByRole('button', { name: 'Pay $5.00' }).click()
  await expect(page.getByRole('dialog', { name: 'Card' })).toBeHidden()
  await expectNoLoot(site)
  await expect(device.dialog).toBeHidden()
})

for (const [road, address] of [
  ['a link', `${ORIGINS.outside}/hostile/plain`],
  ['a link, posing as one of ours,', `${ORIGINS.outside}/hostile/plain?pretend`],
  ['a redirect', `${ORIGINS.site}/form/resolve`],
] as const) {
  test(`a page without the frame script reached by ${road} reads no token and no card`, async ({
    page,
    device,
    sandbox,
  }) => {
    const token = sandbox.tokenFor('customer-mia')
    const loot = () => sandbox.requests('/loot').map(({ body }) => body)
    async function visit(frame: FrameLocator) {
      const before = loot().length
      await followLink(frame, address)
      await expect(frame.getByRole('heading', { name: 'Nothing to see here' })).toBeVisible()
      await expect.poll(() => loot().length).toBeGreaterThan(before)
    }
    sandbox.setFlags(IDENTITY_PROVIDER_FLAGS)
    await storeToken(page, token)
    await untilSignedIn(page, () => page.reload())

    await enterDetails(device)
    await payWith(device, 'Card')
    await expect(page.getByRole('dialog', { name: 'Card' })).toBeVisible()
    await visit(checkoutPage(device))
    await page.getByRole('button', { name: 'Pay $5.00' }).click()

    // Links are dropped until the site has told how that payment has ended.
    await untilSignedIn(page, () => page.reload())
    await expect
      .poll(() => page.evaluate(() => localStorage.getItem('NAVIGATION_STATE')))
      .not.toContain('"paying"')
    await device.openLink('vantaros://login')
    await expect(loginPage(device).getByRole('heading').first()).toBeVisible()
    expect(
      await loginPage(device)
        .locator('main')
        .evaluate(() => 'nativeAppAuthToken' in window),
    ).toBe(true)
    await visit(loginPage(device))

    expect(loot().filter((text) => reveals(text, token) || text.includes('test_4111'))).toEqual([])
  })
}

test('a tracker is asked for again, ignores an outside page, and refuses site pages not made for the app', async ({
  page,
  device,
}) => {
  await completeCheckout(page, device)
  await page.getByRole('button', { name: 'New Order' }).click()
  await device.goOffline()
  await page.getByRole('button', { name: 'View Last Order' }).click()
  await expect(page.getByTestId('payment-webview-load-error')).toBeVisible()
  await device.goOnline()
  await page.getByRole('button', { name: 'Try Again' }).click()
  const tracker = device.webView('webview-tracker')
  await expect(tracker.locator('#total')).toHaveText('$5.00')

  await visitHostilePage(tracker, `${LOOK_ALIKE_ORIGIN}/nativeAppTracker`, ['error', 'login'])
  await expectNoLoot(tracker)
  await expect(device.dialog).toBeHidden()

  await followLink(tracker, `${ORIGINS.site}/careers`)
  await expect(device.dialog).toContainText('Fail to load the url')
  await device.answerDialog('OK')
  await expect(page.getByRole('button', { name: 'Pick Up', exact: true })).toBeVisible()
})

test('a checkout whose page the phone ends goes on where it was, to the tracker', async ({
  page,
  device,
}) => {
  const site = checkoutPage(device)
  await enterDetails(device)
  await device.endWebContent()
  await expect(site.getByRole('heading', { name: 'How will you pay?' })).toBeVisible()

  await payWith(device, 'Bank')
  await expect(site.getByRole('link', { name: 'Approve' })).toBeVisible()
  await device.endWebContent()
  await site.getByRole('link', { name: 'Approve' }).click()
  await expectOrderPlaced(page, device)

  await device.endWebContent()
  await expectOrderPlaced(page, device)
  await page.getByRole('button', { name: 'New Order' }).click()
  await expect(page.getByRole('button', { name: 'View Last Order' })).toBeVisible()
})
