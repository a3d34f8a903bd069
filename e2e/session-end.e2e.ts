/*
 * Checks what a customer's session leaves behind once it ends, and what a guest or the next
 * customer then sees. Most tests sign in from home, bring the app to some screen, and end the
 * session by signing out, by an expired token or by an answer from the sandbox. The results are
 * read from the screen, from the lists in localStorage, or from the last validateBasket request.
 * Changes to sandbox.state stand for changes at the backend and reach the app with the next
 * reload. Several helpers expect a certain screen, so their order matters.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { customerTokenExpiringIn } from '../test/customerTokenExpiringIn'
import {
  IDENTITY_PROVIDER_FLAGS,
  launchSignedIn,
  loginPage,
  replaceToken,
  signInOn,
  storedToken,
  untilSignedIn,
} from './support/accountSteps'
import { applyVoucher, pressCheckout } from './support/basketSteps'
import { checkoutPage, enterDetails, openCheckout } from './support/checkoutSteps'
import { deliverySearchFlags } from './support/deliverySearchSteps'
import type { Device } from './support/Device'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { chooseDeliveryAddress, choosePickupStore, goHome, orderNow } from './support/orderSteps'

/**
 * With exact, 'Sign Out' does not also match 'Confirm Sign Out'. Playwright ignores it for a
 * regular expression, so those names match any button whose name contains them.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const miasAddress = (page: Page) => button(page, /12 Wattle Street/)
const guestsAddress = (page: Page) => button(page, /12 Banksia Avenue/)

/** The lists of addresses and stores, as the device has saved them. */
const storedLists = (page: Page) =>
  page.evaluate(() => {
    // This function runs in the browser, where nothing from this module can be reached, so it
    // finds the entry by part of its key.
    const key = Object.keys(localStorage).find((name) => name.includes('vantarosApplication')) ?? ''
    const slices = JSON.parse(localStorage.getItem(key) ?? '{}') as Partial<Record<string, string>>
    // Only these three lists are kept, so that a search of the text is not misled by other fields.
    // A slice not yet saved counts as empty, and lists that are undefined drop out of the JSON.
    const { addresses, deliveryAddresses, savedStores } = {
      ...JSON.parse(slices.customerReducer ?? '{}'),
      ...JSON.parse(slices.storeReducer ?? '{}'),
    } as Record<string, unknown>
    return JSON.stringify({ addresses, deliveryAddresses, savedStores })
  })

/** From the home screen. */
async function signIn(page: Page, device: Device, email?: string) {
  await button(page, 'Sign in').click()
  await untilSignedIn(page, () => signInOn(page, loginPage(device), email))
}

async function launchAndSignInAsMia(page: Page, device: Device) {
  await page.goto('/')
  await signIn(page, device)
  // This text comes with the account's address. Waiting for it in storage makes sure there is
  // something to lose before a test ends the session.
  await expect.poll(() => storedLists(page)).toContain('Ring the top bell')
}

/** Launches the app, and ends on the order-time screen. */
async function chooseMiasAddress(page: Page, device: Device) {
  await launchAndSignInAsMia(page, device)
  await button(page, 'Delivery').click()
  await miasAddress(page).click()
}

/** From a screen with the account button in its header. */
async function signOut(page: Page) {
  await button(page, 'logout').click()
  await button(page, 'Sign Out').click()
  await button(page, 'Confirm Sign Out').click()
  await expect(page.getByText('You’ve been signed out.')).toBeVisible()
}

async function searchForAStore(page: Page) {
  await button(page, 'Pick Up').click()
  await page.getByRole('searchbox').fill('Fernleigh')
}

/**
 * Only the stored token is swapped here. The app finds out when it next launches or sends a
 * request, so the endings below pair this with a reload or a search.
 */
const expireToken = (page: Page) => replaceToken(page, customerTokenExpiringIn(-60))

/**
 * Each ending starts signed in on the home screen. Its promise settles once the trigger has been
 * given, not once the session is over, so the test polls for the token to go.
 */
const ENDINGS: Record<string, (page: Page, sandbox: Sandbox) => Promise<unknown>> = {
  'a sign-out': signOut,
  'a launch with an expired token': (page) => expireToken(page).then(() => page.reload()),
  'a request with an expired token': (page) => expireToken(page).then(() => searchForAStore(page)),
  'a 401': (page, sandbox) => {
    sandbox.fail('/graphql', { status: 401 }, { times: 1 })
    return searchForAStore(page)
  },
  'an answer that knows no such account': (page, sandbox) => {
    sandbox.state.data.customers = []
    return page.reload()
  },
  'a sign-out that the backend answers with a 401': (page, sandbox) => {
    sandbox.fail('logout', { status: 401 })
    return signOut(page)
  },
}

test.beforeEach(({ sandbox }) => sandbox.setFlags({ customers: true }))

for (const [ending, endSession] of Object.entries(ENDINGS)) {
  test(`after ${ending} the account's addresses and stores are gone, and a guest's stay`, async ({
    page,
    device,
    sandbox,
  }) => {
    await page.goto('/')
    await chooseDeliveryAddress(page, 'Banksia Avenue', 'Fernleigh')
    await expect(page.getByRole('heading', { name: 'Order Time' })).toBeVisible()
    await goHome(page, device)
    await signIn(page, device)
    await expect.poll(() => storedLists(page)).toContain('Ring the top bell')

    await endSession(page, sandbox)
    await expect.poll(() => storedToken(page)).toBeNull()
    await goHome(page, device)
    await expect(button(page, 'Sign in')).toBeVisible()
    await button(page, 'Delivery').click()
    // Seeing the guest's address first shows that the list is drawn; a hidden address would prove
    // nothing on an empty screen. Storage is searched as well, since the screen may leave out what
    // is still saved.
    await expect(guestsAddress(page)).toBeVisible()
    await expect(miasAddress(page)).toBeHidden()
    await expect.poll(() => storedLists(page)).not.toContain('"saved":true')
  })
}

async function goToCheckout(page: Page) {
  await choosePickupStore(page)
  await orderNow(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
}

test("a guest's checkout knows nothing of the customer whose session has ended", async ({ page, device }) => {
  await launchAndSignInAsMia(page, device)
  await expireToken(page)
  await page.reload()
  await expect(button(page, 'Sign in')).toBeVisible()

  await goToCheckout(page)
  await expect(checkoutPage(device).getByLabel('Name')).toHaveValue('Alex Guest')
})

test('a sign-in at the checkout that cannot be confirmed leaves the page a guest’s', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ UniversalAuthentication: true })
  await page.goto('/')
  await goToCheckout(page)
  // The price is held back so that the failed sign-in happens while the basket is still being
  // priced. The 401 meets the query for the customer's details, which comes after the login page
  // has been completed.
  const price = sandbox.hold('validateBasket')
  sandbox.fail('customerDetailsQuery', { status: 401 })
  await checkoutPage(device).getByRole('button', { name: 'Log in' }).click()
  await loginPage(device).getByRole('button', { name: 'Log in', exact: true }).click()
  await expect(page.getByText('We couldn’t confirm your login.')).toBeVisible()

  price.release()
  await pressCheckout(page)
  await expect(checkoutPage(device).getByLabel('Name')).toHaveValue('Alex Guest')
})

for (const os of ['android', 'ios'] as const) {
  test(`on ${os} a checkout that was left open is the customer's until their session ends`, async ({
    page,
    device,
  }) => {
    const name = checkoutPage(device).getByLabel('Name')
    await device.set({ os })
    await launchAndSignInAsMia(page, device)
    await goToCheckout(page)
    await untilSignedIn(page, () => page.reload())
    await expect(name).toHaveValue('Mia Rossi')
    // toMatchObject wants arrays of equal length, so this allows one cookie and no more.
    expect(await page.context().cookies()).toMatchObject([{ value: 'customer-mia' }])

    await expireToken(page)
    await page.reload()
    await pressCheckout(page)
    await expect(name).toHaveValue('Alex Guest')
  })
}

test('what is entered at the checkout goes with the session of a customer, and outlives a guest’s relaunch', async ({
  page,
  device,
}) => {
  const name = checkoutPage(device).getByLabel('Name')
  await launchAndSignInAsMia(page, device)
  await goToCheckout(page)
  await enterDetails(device, 'Mia at work')
  // The first press returns to the form, where the entered name must still stand. The second
  // leaves the checkout for a screen with the account button, which signOut needs.
  await device.pressBack()
  await expect(name).toHaveValue('Mia at work')
  await device.pressBack()
  await signOut(page)

  await openCheckout(page)
  await expect(name).toHaveValue('Alex Guest')
  await enterDetails(device, 'Kim')
  await page.reload()
  await expect(name).toHaveValue('Kim')
})

test('a store link over the login page leaves it nothing to do with the order', async ({ page, device }) => {
  await launchAndSignInAsMia(page, device)
  await device.openLink('vantaros://login')
  await expect(page.getByTestId('webview-login')).toBeVisible()
  await device.openLink('vantaros://?storeNo=1001')
  await openCategory(page, 'Sides')
  // Back must lead from the category to the menu, where Sides can be opened again, and not to the
  // login page that the link came in over.
  await device.pressBack()
  await expect(page.getByRole('tab', { name: 'Sides' })).toBeHidden()
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await signOut(page)

  await openCheckout(page)
  await expect(checkoutPage(device).getByLabel('Name')).toHaveValue('Alex Guest')
})

test('the web menu offers a sign-in only once the session has ended', async ({ page, device, sandbox }) => {
  const menu = device.webView('menu-web-scene')
  const logIn = menu.getByRole('button', { name: 'Log in' })
  sandbox.setFlags({ NativeAppMenuWebView: true })
  await launchAndSignInAsMia(page, device)
  await choosePickupStore(page)
  await orderNow(page)

  // Holding and failing the same query splits the check in two: until the release the session is
  // undecided and no login may be offered, and after it the 401 ends the session.
  const check = sandbox.hold('customerDetailsQuery')
  sandbox.fail('customerDetailsQuery', { status: 401 })
  await page.reload()
  await expect(menu.getByRole('heading', { name: 'Pizzas' })).toBeVisible()
  await expect(logIn).toBeHidden()
  check.release()
  await expect(logIn).toBeVisible()
})

const SEARCHES = {
  "the app's own search": { AutoCompleteDeliveryAddress: true },
  "the package's search": deliverySearchFlags('Google'),
  "the package's search with its own list": deliverySearchFlags('Google', 'StoreNewModelOfDeliveryAddresses'),
}

for (const [search, flags] of Object.entries(SEARCHES)) {
  test(`an address of the account that was chosen in ${search} goes with the session`, async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.setFlags(flags)
    await chooseMiasAddress(page, device)
    await expect(button(page, 'Order Now')).toBeVisible()

    await signOut(page)
    // The address leaves the saved lists, but the order already under way still goes to it, as its
    // next validateBasket request shows.
    await expect.poll(() => storedLists(page)).not.toContain('12 Wattle Street')
    await orderNow(page)
    await expect
      .poll(() => JSON.stringify(sandbox.requests('validateBasket').at(-1)?.variables))
      .toContain('Wattle Street')
  })
}

for (const [search, flags] of Object.entries({ 'the saved addresses': {}, ...SEARCHES })) {
  test(`an address that is corrected on the ordering site replaces the one that ${search} ordered to`, async ({
    page,
    device,
    sandbox,
  }) => {
    sandbox.setFlags({ ...flags, HomepageQuickStart: true })
    await chooseMiasAddress(page, device)
    await orderNow(page)

    // The account's own record is edited in place, in its street number and in its display text,
    // and the reload fetches it. The order to number 12 must then no longer be offered by quick
    // start.
    const [home] = sandbox.state.data.customers[0]!.addresses
    home!.address!.streetNo = '21'
    home!.displayAddress = '21 Wattle Street, Harbourside NSW 2000'
    await untilSignedIn(page, () => page.reload())
    await goHome(page, device)
    await expect(page.getByTestId('home-page-quick-start-delivery')).toBeHidden()
    await button(page, 'Delivery').click()
    await expect(button(page, /21 Wattle Street/)).toBeVisible()
    await expect(miasAddress(page)).toBeHidden()
  })
}

test("quick start tells the driver what the account does, until the customer's session ends", async ({
  page,
  device,
  sandbox,
}) => {
  const order = () => JSON.stringify(sandbox.requests('validateBasket').at(-1)?.variables)
  const quickStart = async () => {
    await goHome(page, device)
    await page.getByTestId('home-page-quick-start-delivery').click()
    await expect(button(page, 'Order Now')).toBeVisible()
  }
  sandbox.setFlags({ HomepageQuickStart: true })
  await chooseMiasAddress(page, device)
  await orderNow(page)

  await untilSignedIn(page, () => page.reload())
  await quickStart()
  await orderNow(page)
  await expect.poll(order).toContain('Ring the top bell')

  // The customer signs out with a quick start waiting for Order Now. The order that a guest then
  // makes through quick start may keep the street but not the account's delivery instructions.
  await quickStart()
  await signOut(page)
  await orderNow(page)
  await quickStart()
  await orderNow(page)
  await expect.poll(order).not.toContain('Ring the top bell')
  expect(order()).toContain('Wattle Street')
})

test("a flat that is added to the account's address stays for as long as the account has that", async ({
  page,
  device,
  sandbox,
}) => {
  const quickStart = page.getByTestId('home-page-quick-start-delivery')
  const flat = button(page, /3\/12 Wattle Street/)
  const options = ['TriggerConfirmationForNotConfirmedAddress', 'ShowAdditionalFieldsOnConfirmAddress']
  sandbox.setFlags({
    ...deliverySearchFlags('Google', 'StoreNewModelOfDeliveryAddresses', ...options),
    HomepageQuickStart: true,
  })
  await chooseMiasAddress(page, device)
  await page.getByRole('textbox', { name: 'Unit' }).fill('3')
  await button(page, 'Select Address').click()
  await orderNow(page)

  // The flat was made from the account's address, so a change there has to reach it while its unit
  // stays. The pattern below relies on the instructions coming before unitNo in the JSON.
  const [mia] = sandbox.state.data.customers
  mia!.addresses[0]!.deliveryInstructions = 'Knock twice'
  await untilSignedIn(page, () => page.reload())
  await goHome(page, device)
  await button(page, 'Delivery').click()
  await expect(flat).toBeVisible()
  await goHome(page, device)
  await quickStart.click()
  await orderNow(page)
  await expect
    .poll(() => JSON.stringify(sandbox.requests('validateBasket').at(-1)?.variables))
    .toMatch(/Knock twice.*"unitNo":"3"/)

  // Once the address behind it is gone from the account, the flat goes too. The search box is
  // awaited first, as the flat would also be hidden before that screen has opened.
  mia!.addresses = []
  await untilSignedIn(page, () => page.reload())
  await goHome(page, device)
  await expect(quickStart).toBeHidden()
  await button(page, 'Delivery').click()
  await expect(page.getByRole('searchbox')).toBeVisible()
  await expect(flat).toBeHidden()
})

test("a launch without the backend ends nothing, but the next customer's sign-in does", async ({
  page,
  device,
  sandbox,
}) => {
  // With retries off the dropped query fails for good, and the event for that failure is awaited
  // before storage is read; sooner, the lists would be there anyway.
  await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
  await launchAndSignInAsMia(page, device)
  sandbox.drop('/graphql')
  await page.reload()
  await expect.poll(() => JSON.stringify(sandbox.events())).toContain('Customer details query failed')
  expect(await storedLists(page)).toContain('Ring the top bell')

  sandbox.restore()
  await device.openLink('vantaros://login')
  await untilSignedIn(page, () => signInOn(page, loginPage(device), 'leo@example.com'))
  await expect.poll(() => storedLists(page)).not.toContain('"saved":true')
  expect(await storedToken(page)).not.toBeNull()
})

test("a customer's reward and their waiting voucher do not reach the next customer", async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ 'loyalty-backend': true, NavigateMyAccountFromHeader: true })
  // Both customers get the same points, so the next one does not go without the reward merely for
  // lack of them.
  for (const customer of sandbox.state.data.customers) customer.points = 200
  await launchAndSignInAsMia(page, device)
  await choosePickupStore(page)
  await orderNow(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await page.getByRole('tab', { name: /^My Order/ }).click()
  await button(page, 'Redeem').click()
  await expect(page.getByText('Free Pizza Reward')).toBeVisible()
  sandbox.fail('validateBasket', { error: 'The kitchen is not answering.' })
  await applyVoucher(page, 'WELCOME')
  await expect(button(page, /^Try again/i)).toBeVisible()
  await signOut(page)

  sandbox.restore()
  await device.openLink('vantaros://login')
  await untilSignedIn(page, () => signInOn(page, loginPage(device), 'leo@example.com'))
  // The lines must match in number too, so a reward pizza carried over as a second line would fail
  // here.
  await expect
    .poll(() => [...sandbox.state.baskets.values()].at(-1))
    .toMatchObject({ customerId: 'customer-leo', basket: { lines: [{ productCode: 'SIDE.GARLICBREAD' }] } })
})

for (const [road, target, flags] of [
  ['the backend', 'logout', {}],
  ['the identity provider', '/am/oauth2', IDENTITY_PROVIDER_FLAGS],
] as const) {
  test(`whoever signs out and gets no answer from ${road} hears of it before they hand the phone over`, async ({
    page,
    sandbox,
  }) => {
    sandbox.setFlags(flags)
    await page.clock.install()
    await launchSignedIn(page, sandbox)
    sandbox.hold(target)
    await button(page, 'logout').click()
    await button(page, 'Sign Out').click()
    await button(page, 'Confirm Sign Out').click()
    // The request must be out before the clock jumps, or the app's time limit might not be running
    // yet. The token is still there afterwards, so the customer remains signed in and is told of
    // it.
    await expect.poll(() => sandbox.requests(target)).toHaveLength(1)

    await page.clock.fastForward(15_000)
    await expect(page.getByText('We couldn’t log you out.')).toBeVisible()
    expect(await storedToken(page)).not.toBeNull()
  })
}

test("signing out over the store search takes the account's store off it", async ({ page, device }) => {
  await launchAndSignInAsMia(page, device)
  await button(page, 'Pick Up').click()
  await expect(button(page, /^Harbourside/i)).toBeVisible()

  await signOut(page)
  // The store was visible before, and the search box still is, so its absence means the list was
  // redrawn without it.
  await expect(page.getByRole('searchbox')).toBeVisible()
  await expect(button(page, /^Harbourside/i)).toBeHidden()
})

test('signing out before the order has started goes back to its time screen', async ({ page, device }) => {
  await launchAndSignInAsMia(page, device)
  await choosePickupStore(page)
  await expect(button(page, 'Order Now')).toBeVisible()

  await signOut(page)
  // orderNow finds its button only on the time screen, so it is itself the check.
  await orderNow(page)
})
