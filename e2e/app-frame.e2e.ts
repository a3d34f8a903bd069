/*
 * Checks what surrounds an order: screens that replace the app in an outage, offline or for an
 * upgrade, the permission prompts, the web menu, links, the language and overridden flags. Flags
 * are set on the sandbox before the page loads or a link launches the app, so that the app meets
 * them from its start. What happens outside the page, such as an opened address or a sent event,
 * is read back from `device` and `sandbox`, with polling where it may come later than the press
 * that causes it.
 */
import type { Page } from '@playwright/test'
import { ORIGINS } from '../sandbox/origins'
import { pressCheckout, startWithBasket } from './support/basketSteps'
import { checkoutPage, completeCheckout } from './support/checkoutSteps'
import { expect, test } from './support/fixture'
import { startPickupOrder } from './support/orderSteps'

const OUTAGE_PAGE = `${ORIGINS.site}/oops-app`

/**
 * Without `exact`, a name would match in part and in any case, so a short one such as "Back" could
 * also find a longer label. The detour's button changes its name while it counts, so it is looked
 * up by a pattern instead.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const heading = (page: Page, name: string) => page.getByRole('heading', { name })

test.describe('an outage', () => {
  const OUTAGES = [
    { flag: 'oops-all', title: 'Sorry about this', action: "Call Vantaro's", opens: 'tel:0255500100' },
    { flag: 'oops-app', title: 'Sorry about this', action: 'Order Online', opens: OUTAGE_PAGE },
    {
      flag: 'oops-upgrade',
      title: 'Time to update',
      action: 'Update on Google Play',
      opens: 'market://details?id=example.vantaros.sandbox',
    },
  ]

  // One test is registered for each row, so an outage that fails does not hide the result of the
  // others.
  for (const { flag, title, action, opens } of OUTAGES) {
    test(`${flag} replaces the app and offers "${action}"`, async ({ page, device, sandbox }) => {
      sandbox.setFlags({ [flag]: true })
      await page.goto('/')
      await expect(heading(page, title)).toBeVisible()
      await expect(button(page, 'Pick Up')).toBeHidden()

      await button(page, action).click()
      // The whole list is compared, so a press that opens the address twice, or another one
      // besides it, fails too.
      await expect.poll(() => device.openedUrls()).toEqual([opens])
    })
  }

  test('a detour counts down and opens the site by itself', async ({ page, device, sandbox }) => {
    sandbox.setFlags({ 'oops-detour': true })
    await page.goto('/')
    // The pattern takes a single digit, as in "Order Online (5)". Nothing is pressed after this,
    // so the in-app browser has to open without the user.
    await expect(page.getByRole('button', { name: /^Order Online \(\d\)$/ })).toBeVisible()
    await expect.poll(() => device.activity()).toMatchObject({ inAppBrowserUrls: [OUTAGE_PAGE] })
  })

  test('a full detour shows the site, with a way back through its pages', async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.setFlags({ 'oops-detour-full': true })
    await page.goto('/')
    const site = device.webView('web-detour')
    await expect(button(page, 'Back')).toBeDisabled()

    await site.getByRole('link', { name: 'Find a store' }).click()
    await expect(site.getByRole('heading', { name: 'Our stores' })).toBeVisible()
    await button(page, 'Back').click()
    await expect(site.getByRole('heading', { name: 'Order on the web' })).toBeVisible()

    // The connection goes in the middle of browsing. Try Again then has to load the page that was
    // asked for, "Our stores", and not the one that the site began with.
    await device.goOffline()
    await site.getByRole('link', { name: 'Find a store' }).click()
    await expect(button(page, 'Try Again')).toBeVisible()
    await device.goOnline()
    await button(page, 'Try Again').click()
    await expect(site.getByRole('heading', { name: 'Our stores' })).toBeVisible()
    await button(page, 'Back').click()
    await expect(site.getByRole('heading', { name: 'Order on the web' })).toBeVisible()
    // A single press has led back to the first page, so the failed load and its retry together
    // count as one step in the history.
    await expect(button(page, 'Back')).toBeDisabled()
  })

  test('a full detour to a page that comes as a 503 shows it, once it loads', async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.setFlags({ 'oops-detour-full': true })
    sandbox.drop('/oops-app')
    await page.goto('/')
    await expect(button(page, 'Try Again')).toBeVisible()

    sandbox.restore()
    // This time the request gets an answer with a body. Despite its status it is a page to show,
    // where the dropped request before it left only Try Again.
    sandbox.fail('/oops-app', { status: 503, body: '<h1>Back soon</h1>', contentType: 'text/html' })
    await button(page, 'Try Again').click()
    await expect(device.webView('web-detour').getByRole('heading', { name: 'Back soon' })).toBeVisible()
    // Both checks for something hidden come after the heading, since they would also pass on a
    // screen that has not drawn anything yet.
    await expect(page.getByLabel('Loading')).toBeHidden()
    await expect(button(page, 'Try Again')).toBeHidden()
  })
})

test('an app started offline says so, and carries on once the connection is back', async ({
  page,
  device,
  sandbox,
}) => {
  await device.set({ online: false })
  for (const target of ['/flags', '/translations', '/graphql']) sandbox.drop(target)
  await page.goto('/')
  await expect(heading(page, 'No Internet Connection Found.')).toBeVisible()
  // This press comes while there is still no connection, so it cannot be what lets the app carry
  // on.
  await button(page, 'Try Again').click()

  // Requests work again before the device goes online, because nothing presses Try Again a second
  // time: the return of the connection has to be enough.
  sandbox.restore()
  await device.goOnline()
  await button(page, 'Pick Up').click()
  await expect(page.getByRole('searchbox')).toBeVisible()
})

test('a forced upgrade cannot be left', async ({ page, device, sandbox }) => {
  sandbox.setFlags({ NativeAppForceUpgrade: true })
  await device.launchWithLink('vantaros://pickup')
  const update = button(page, 'Update on Google Play')
  await expect(update).toBeVisible()

  // Neither the back press nor a link to another part of the app may remove the screen. The press
  // on the same button afterwards needs it to be still there.
  await device.pressBack()
  await device.openLink('vantaros://delivery')
  await update.click()
  await expect.poll(() => device.openedUrls()).toEqual(['market://details?id=example.vantaros.sandbox'])
})

test('the location prompt asks, and the position is read once it is allowed', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ 'location-services': true })
  await page.goto('/')
  await button(page, 'Pick Up').click()

  await button(page, 'Continue').click()
  await device.answerDialog('Allow')
  await expect(page.getByText('Share your location')).toBeHidden()
  // The position may be read more than once, so one request or more will do, while the event is
  // expected once.
  await expect.poll(async () => (await device.activity()).positionRequests).toBeGreaterThan(0)
  await expect.poll(() => sandbox.events('location_services_enabled')).toHaveLength(1)
})

test('the notification prompt returns until it is answered, and never after', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ SwrveNotificationsEnabled: true })
  await startWithBasket(page, sandbox, { lines: [{ productCode: 'PIZZA.MARGHERITA', sizeCode: 'LARGE' }] })
  const accept = button(page, 'Turn On Notifications')
  const details = checkoutPage(device).getByRole('button', { name: 'Continue to payment' })

  // Drops the saved navigation alone, so that the reload does not reopen the checkout, while the
  // rest of the local storage stays. The callers press checkout straight afterwards, so the app
  // has to come up on the basket.
  async function restartOnBasket() {
    await page.evaluate(() => localStorage.removeItem('NAVIGATION_STATE'))
    await page.reload()
  }

  await pressCheckout(page)
  await expect(accept).toBeVisible()
  // Leaving the prompt this way is no answer: the checkout opens all the same, and the prompt has
  // to return at the next one.
  await device.pressBack()
  await expect(details).toBeVisible()

  await restartOnBasket()
  await pressCheckout(page)
  await accept.click()
  await expect.poll(() => sandbox.events('user-consented-push-notification')).toHaveLength(1)

  await restartOnBasket()
  await pressCheckout(page)
  // The order is completed first, since a check for a hidden button right after the press could
  // pass before the prompt had time to open.
  await completeCheckout(page, device)
  await expect(accept).toBeHidden()
})

test('an order goes through the web menu, which also takes links', async ({ page, device, sandbox }) => {
  sandbox.setFlags({ NativeAppMenuWebView: true })
  await startPickupOrder(page)
  const site = device.webView('menu-web-scene')

  await site.getByRole('button', { name: /^Margherita/ }).click()
  await site.getByRole('radio', { name: /^Large/ }).check()
  await site.getByRole('button', { name: 'Add to order' }).click()
  await expect(site.locator('#total')).toHaveText('$18.00')

  await page.getByRole('tab', { name: 'Menu', exact: true }).click()
  await expect(site.getByRole('heading', { name: 'Pizzas' })).toBeVisible()
  await device.openLink('vantaros://?pc=SIDE.GARLICBREAD')
  await site.getByRole('button', { name: 'Add to order' }).click()
  // The product from the link joins the order in progress: $18.00 and $5.00 make $23.00.
  await expect(site.locator('#total')).toHaveText('$23.00')
  await device.openLink('vantaros://?vc=WELCOME')
  // The voucher takes off $5.00, which brings $23.00 back to $18.00. The stored order has to carry
  // that same total.
  await expect(site.locator('#total')).toHaveText('$18.00')

  await site.getByRole('button', { name: 'Checkout' }).click()
  await completeCheckout(page, device)
  expect([...sandbox.state.orders.values()].map(({ basket }) => basket.total)).toEqual([18])
  expect(sandbox.events('webview_menu_load')).toMatchObject([{ properties: { country: 'AU' } }])
})

test("a link to another store's product opens on that store's web menu", async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ NativeAppMenuWebView: true })
  await startPickupOrder(page)
  const site = device.webView('menu-web-scene')
  await expect(site.getByRole('heading', { name: 'Pizzas' })).toBeVisible()

  await device.openLink('vantaros://?storeNo=1006&pc=SIDE.GARLICBREAD')
  await site.getByRole('button', { name: 'Add to order' }).click()
  await expect(site.locator('#total')).toHaveText('$5.00')
  // Earlier validations may belong to the store that the order began with, so the last one is
  // read.
  expect(sandbox.requests('validateBasket').at(-1)?.variables?.input).toMatchObject({
    header: { storeNo: 1006 },
  })
})

test("a link to a store's voucher shows the basket of that store's web menu", async ({ device, sandbox }) => {
  sandbox.setFlags({ NativeAppMenuWebView: true })
  await device.launchWithLink('vantaros://?storeNo=1006&vc=FREESIDE')
  await expect(device.webView('menu-web-scene').getByText('Free Side')).toBeVisible()
})

test('the language changes at once, and lasts', async ({ page, device }) => {
  await device.set({ country: 'FR' })
  await page.addInitScript(() => {
    // The script runs again on each navigation and in each frame. The first condition keeps it to
    // the top window, and `??=` leaves a stored language alone. With a plain assignment, the
    // `goto` below would put English back over the French that was just chosen.
    if (window === window.top) localStorage.USER_LANGUAGE ??= 'en'
  })
  await device.launchWithLink('vantaros://?storeNo=4001')
  await button(page, 'Reject all').click()
  await page.getByRole('tab', { name: 'More' }).click()
  await page.getByRole('button', { name: 'Language' }).click()

  await page.getByRole('radio', { name: /français/i }).click()
  await expect(heading(page, 'Langue')).toBeVisible()
  await page.goto('/')
  await expect(page.getByRole('tab', { name: /^Panier/ })).toBeVisible()
})

test('a flag overridden on the debug screen takes effect, and can be taken back', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ NativeAppDebugFeatureFlags: true, 'oops-all': false })
  await page.goto('/')

  // Works from the home screen and from the outage screen alike, since the second call starts
  // while the outage covers the app. The capitals in the search text also show that the list is
  // searched without regard to case.
  async function toggleOutage() {
    await button(page, 'Open Debug').click()
    await button(page, 'Feature Flags').click()
    await page.getByRole('searchbox').fill('OOPS')
    await page.getByRole('radio', { name: 'oops-all' }).click()
  }

  await toggleOutage()
  await expect(heading(page, 'Sorry about this')).toBeVisible()
  await toggleOutage()
  // The app is back where it was left: on its own list of flags, above the debug screen and home.
  await expect(page.getByRole('searchbox')).toHaveValue('')
  await device.pressBack()
  await device.pressBack()
  await expect(button(page, 'Pick Up')).toBeVisible()
})
