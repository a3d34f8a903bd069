/*
 * Tests signing in, signing out and what the app keeps of a customer in between, through the
 * login, identity provider, account and profile web views. Most tests set flags, start an order or
 * launch with a remembered customer, act in a web view, and then check both the app's screens and
 * the stored token. `untilSignedIn` wraps the step that should bring a sign-in about, while
 * `storedToken` tells whether the app still holds a session. The sandbox supplies the backend's
 * side: it can fail or hold requests, and it records events, requests and orders.
 */
import type { Page } from '@playwright/test'
import { ORIGINS } from '../sandbox/origins'
import { customerTokenExpiringIn } from '../test/customerTokenExpiringIn'
import {
  IDENTITY_PROVIDER_FLAGS,
  identityProviderPage,
  launchSignedIn,
  loginPage,
  rememberCustomer,
  signInOn,
  storedToken,
  storeToken,
  untilSignedIn,
} from './support/accountSteps'
import { basketEntry, openBasket } from './support/basketSteps'
import { checkoutPage, completeCheckout, openCheckout } from './support/checkoutSteps'
import type { Device } from './support/Device'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { choosePickupStore, expectMenu, orderNow, startPickupOrder } from './support/orderSteps'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const accountPage = (device: Device) => device.webView('webview-my-account')
const profilePage = (device: Device) => device.webView('webview-profile-completion')
const pressAccountTab = (page: Page) => page.getByRole('tab', { name: 'My Account' }).click()

/**
 * The step goes in as a function, so it has not started when `untilSignedIn` is called. Passing
 * the promise of a step already under way would lose that order.
 */
const startSignedInOrder = (page: Page) => untilSignedIn(page, () => startPickupOrder(page))

/**
 * Matches entries whose name begins with `name`. The text goes into the pattern unescaped, so it
 * must not contain characters that are special in a regular expression.
 */
async function openAccountPage(page: Page, name: string) {
  await pressAccountTab(page)
  await button(page, new RegExp(`^${name}`)).click()
}

/** From the account menu. */
async function signOut(page: Page) {
  await button(page, 'Sign Out').click()
  await button(page, 'Confirm Sign Out').click()
  // Waiting for this message keeps callers from going on while the sign-out is still in progress.
  // The token may be checked separately, as the message says nothing about storage.
  await expect(page.getByText('You’ve been signed out.')).toBeVisible()
}

/**
 * Proves the session from the site's side: the name is read from the account page, not from the
 * app. It leaves that page open, so a caller that continues in the app has to go back first.
 */
async function expectSignedInAs(page: Page, device: Device, name: string) {
  await openAccountPage(page, 'My Details')
  await expect(accountPage(device).getByLabel('Name')).toHaveValue(name)
}

// Runs before each test here, so the tests' own calls name just the flags they add.
test.beforeEach(({ sandbox }) => sandbox.setFlags({ customers: true }))

test('signs in on the login page, and is still signed in after a restart on an account page', async ({
  page,
  device,
  sandbox,
}) => {
  await startPickupOrder(page)
  await pressAccountTab(page)

  await loginPage(device).getByRole('link', { name: 'Privacy Policy' }).click()
  await expect(loginPage(device).getByRole('heading', { name: 'Privacy Policy' })).toBeVisible()
  // The policy opened inside the login view, so going back must return to the form and not close
  // the view; the sign-in on the next line depends on it.
  await device.pressBack()
  await untilSignedIn(page, () => signInOn(page, loginPage(device), 'leo@example.com'))
  await expectSignedInAs(page, device, 'Leo Tanaka')

  // The reload stands for a restart: everything in memory is lost, and only what was stored can
  // restore the customer. It happens while the account page is open, yet the app must come back on
  // the menu.
  await untilSignedIn(page, () => page.reload())
  await expectMenu(page)
  await expectSignedInAs(page, device, 'Leo Tanaka')

  const token = (await storedToken(page)) ?? 'none'
  expect(JSON.stringify(sandbox.events())).not.toContain(token)
  // Looks for the token in every value of local storage, so a copy inside some larger cached entry
  // counts too. The token is passed as an argument because the callback runs in the page and
  // cannot see the test's variables.
  const holders = await page.evaluate(
    (token) => Object.keys(localStorage).filter((key) => localStorage.getItem(key)?.includes(token)),
    token,
  )
  expect(holders).toEqual(['keychain:customerToken'])
})

test('registers on the site', async ({ page, device }) => {
  await startPickupOrder(page)
  await pressAccountTab(page)
  await loginPage(device).getByRole('link', { name: 'Create an account' }).click()
  await expect(page.getByRole('heading', { name: 'Create an account' })).toBeVisible()

  // Nothing is typed into the form, so the name expected afterwards comes with the registration
  // page and not from this test.
  await untilSignedIn(page, () => loginPage(device).getByRole('button', { name: 'Create account' }).click())
  await expectSignedInAs(page, device, 'Noor Haddad')
})

// Makes one test per system, and each goes through the three providers in a row. A round must end
// signed out, or the next press on the account tab would not lead to the login page.
for (const os of ['android', 'ios'] as const) {
  test(`signs in with Apple, Google and Facebook on ${os}`, async ({ page, device }) => {
    await device.set({ os })
    await startPickupOrder(page)

    for (const provider of ['Apple', 'Google', 'Facebook']) {
      await pressAccountTab(page)
      await loginPage(device)
        .getByRole('button', { name: `Continue with ${provider}` })
        .click()
      await untilSignedIn(page, () => device.answerDialog('Continue'))
      await expect(page.getByTestId('webview-login')).toBeHidden()
      await pressAccountTab(page)
      await signOut(page)
      // Polled because the stored token may disappear slightly later than the message that
      // `signOut` waits for.
      await expect.poll(() => storedToken(page)).toBeNull()
    }
  })
}

test('an outside page in the login view can neither sign the customer in nor ask for a provider', async ({
  page,
  device,
  sandbox,
}) => {
  await startPickupOrder(page)
  await pressAccountTab(page)
  // An array of pairs keeps both `post` entries, in this order; an object could hold only one
  // under that name. The first carries a sign-in message with a token for Leo, the second a
  // request for the Google provider.
  const attack = new URLSearchParams([
    ['post', JSON.stringify({ route: '/nativeAppLogin', idToken: sandbox.tokenFor('customer-leo') })],
    ['post', JSON.stringify({ provider: 'Google' })],
  ])
  // Sends the login view's own document to the outside page by setting `location` from within it.
  // `void` makes the callback return nothing instead of the address.
  await loginPage(device)
    .getByLabel('Email')
    .evaluate((_, url) => void (location.href = url), `${ORIGINS.outside}/hostile?${attack}`)
  // Waits until the outside page is really there. Without this, the checks below could pass simply
  // because nothing had loaded yet.
  await expect(loginPage(device).locator('#loot')).toBeVisible()

  await device.pressBack()
  await expect(loginPage(device).getByLabel('Email')).toBeVisible()
  // The two halves of the test's claim: no provider dialog came up, and no token was stored. Both
  // are checked only after the login form is back.
  await expect(device.dialog).toBeHidden()
  expect(await storedToken(page)).toBeNull()
})

test('signs in at the identity provider, changes the password once, and revokes the token on signing out', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ ...IDENTITY_PROVIDER_FLAGS, MyAccountPassword: true })
  await startPickupOrder(page)
  await pressAccountTab(page)
  await untilSignedIn(page, () => signInOn(page, identityProviderPage(device)))

  await openAccountPage(page, 'My Password')
  // The locator is used three times. The first press is cancelled in the dialog, the second goes
  // through at the identity provider, and the third gets the notice that the password has already
  // been changed. Cancelling must therefore not count as a change.
  const changePassword = accountPage(device).getByRole('button', { name: 'Change password' })
  await changePassword.click()
  await device.answerDialog('Cancel')
  await changePassword.click()
  await untilSignedIn(page, () =>
    identityProviderPage(device).getByRole('button', { name: 'Change password' }).click(),
  )
  await changePassword.click()
  await expect(device.dialog).toContainText('already been successfully updated')
  await device.answerDialog('OK')

  await device.pressBack()
  // Read before signing out, because afterwards storage holds null and there would be nothing to
  // compare with the revoked tokens. The exact list also shows that the token was revoked once and
  // no other with it.
  const token = await storedToken(page)
  await signOut(page)
  expect([...sandbox.state.revokedTokens]).toEqual([token])
  expect(await storedToken(page)).toBeNull()
})

test('a launch without the backend keeps the customer signed in, and looks them up again by itself', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ CustomerProfileCompletionScreen: true })
  await rememberCustomer(page, sandbox, 'customer-sam')
  // The setting, the remembered customer and the dropped requests all have to be in place before
  // `goto`, since the lookup under test happens during launch.
  await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
  sandbox.drop('/graphql')
  await page.goto('/')
  // The failure must have been reported before the next check means anything: the logout button
  // could otherwise be seen while the lookup was still pending.
  await expect.poll(() => JSON.stringify(sandbox.events())).toContain('Customer details query failed')
  await expect(button(page, 'logout')).toBeVisible()

  // Nothing is pressed or reloaded after this, so the profile page can appear only if the app
  // repeats the lookup itself.
  sandbox.restore()
  await expect(profilePage(device).getByLabel('Email')).toHaveValue('sam@example.com')
})

test('orders to a saved address, which is gone after signing out', async ({ page, device, sandbox }) => {
  const savedAddress = button(page, /12 Wattle Street/)
  await page.goto('/')
  await button(page, 'Sign in').click()
  await untilSignedIn(page, () => signInOn(page, loginPage(device)))

  await button(page, 'Delivery').click()
  await savedAddress.click()
  await orderNow(page)
  await openCategory(page, 'Sides')
  for (let count = 0; count < 5; count++) await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  await completeCheckout(page, device)
  expect([...sandbox.state.orders.values()]).toMatchObject([{ customerId: 'customer-mia' }])
  // Takes the last validation, as each change to the basket may have sent one. It shows that the
  // saved address went along with the order, not just that it was selected on screen.
  expect(JSON.stringify(sandbox.requests('validateBasket').at(-1)?.variables)).toContain('Wattle Street')

  await device.pressBack()
  await button(page, 'logout').click()
  await signOut(page)
  // The reload after signing out means that an address still found here would have come from
  // storage or the backend, not from memory.
  await page.reload()
  await button(page, 'Delivery').click()
  // Waiting for this button first shows that the address screen is up; an address that is merely
  // not drawn yet would also count as hidden.
  await expect(button(page, /Add New Address/)).toBeVisible()
  await expect(savedAddress).toBeHidden()
})

test('no report of an order says where the customer lives', async ({ page, device, sandbox }) => {
  const failure = { error: 'No dough' }
  sandbox.setFlags({ IsKivVersionThreeEnabled: true, 'loyalty-backend': true })
  // The address search and the validation fail once each, so that there is something to report and
  // the order can still proceed. `sendKivEvent` has no such limit and fails throughout.
  sandbox.fail('addressSearchQuery', failure, { times: 1 })
  sandbox.fail('validateBasket', failure, { times: 1 })
  sandbox.fail('sendKivEvent', failure)
  await page.goto('/')
  await button(page, 'Sign in').click()
  await untilSignedIn(page, () => signInOn(page, loginPage(device)))

  await button(page, 'Delivery').click()
  await button(page, /12 Wattle Street/).click()
  await orderNow(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openBasket(page)
  await button(page, 'Redeem').click()
  // The redeem event is the last one the flow waits for, so the reports are collected only after
  // it has arrived.
  await expect.poll(() => sandbox.events('loyalty_redeem_request')).toHaveLength(1)

  const reports = JSON.stringify(sandbox.events())
  for (const operation of ['addressSearchQuery', 'validateBasket', 'sendKivEvent']) {
    // The requests must contain the street, and a report must name the operation. Only together do
    // they give the final check its force: the address was sent and the failure was reported, yet
    // neither the street nor the delivery note got into a report.
    expect(JSON.stringify(sandbox.requests(operation))).toContain('Wattle Street')
    expect(reports).toContain(`"operationName":"${operation}"`)
  }
  expect(reports).not.toMatch(/Wattle Street|Ring the top bell/)
})

/**
 * Expects the profile view to be open. It leaves the email as the page filled it in, and returns
 * after the press without waiting for the view to close, so callers check the outcome themselves.
 */
async function completeProfile(device: Device) {
  const profile = profilePage(device)
  await profile.getByLabel('Name').fill('Sam Okafor')
  await profile.getByLabel('Phone').fill('0491 570 158')
  await profile.getByLabel('I accept').check()
  await profile.getByRole('button', { name: 'Save and continue' }).click()
}

test('an incomplete profile must be completed, or the customer is signed out', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ CustomerProfileCompletionScreen: true })
  const profile = profilePage(device)
  await launchSignedIn(page, sandbox, 'customer-sam')
  await expect(profile.getByLabel('Email')).toHaveValue('sam@example.com')
  await profile.getByRole('link', { name: 'Terms & Conditions' }).click()
  await expect(profile.getByRole('heading', { name: 'Terms & Conditions' })).toBeVisible()
  // The first press on back leaves the terms and returns to the form, with the token still stored.
  // The second one, at line level the same action, is made on the form itself and gives the
  // profile up, which signs the customer out.
  await device.pressBack()
  await expect(profile.getByLabel('Email')).toHaveValue('sam@example.com')
  expect(await storedToken(page)).not.toBeNull()
  await device.pressBack()
  await expect.poll(() => storedToken(page)).toBeNull()

  await choosePickupStore(page)
  await orderNow(page)
  await pressAccountTab(page)
  // Signing in again brings the same unfinished profile back, and this time it is filled in. The
  // name on the account page then shows that the saved details reached the site.
  await signInOn(page, loginPage(device), 'sam@example.com')
  await completeProfile(device)
  await expectSignedInAs(page, device, 'Sam Okafor')
})

/**
 * Each key completes a test's name and each function opens the link. Both use the same store and
 * voucher; one reaches a running app, the other starts it.
 */
const PROFILE_LINKS: Record<string, (page: Page, device: Device) => Promise<unknown>> = {
  'a store and a voucher': (_, device) => device.openLink('vantaros://?storeNo=1001&vc=FREESIDE'),
  'a store and a voucher, at launch': (_, device) =>
    device.launchWithLink('vantaros://?storeNo=1001&vc=FREESIDE'),
}

for (const [name, openLink] of Object.entries(PROFILE_LINKS)) {
  test(`a link to ${name} does its work behind an incomplete profile`, async ({ page, device, sandbox }) => {
    sandbox.setFlags({ CustomerProfileCompletionScreen: true })
    await launchSignedIn(page, sandbox, 'customer-sam')
    await expect(profilePage(device).getByLabel('Email')).toHaveValue('sam@example.com')
    await openLink(page, device)
    // Asked before the profile is completed, so a validation seen here proves that the link was
    // handled behind the profile page and did not wait for it to close.
    await expect.poll(() => sandbox.requests('validateBasket')).not.toEqual([])

    await completeProfile(device)
    await expect(basketEntry(page, 'Free Side')).toBeVisible()
    // A second link after the profile is done must not disturb the session, so the account page is
    // opened once more to see the same customer.
    await device.openLink('vantaros://?vc=WELCOME')
    await expectSignedInAs(page, device, 'Sam Okafor')
  })
}

test('a voucher link closes the checkout behind an incomplete profile, and nothing else', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ CustomerProfileCompletionScreen: true, UniversalAuthentication: true })
  await startPickupOrder(page)
  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  // Logging in from within the checkout stacks the views: the profile page ends up in front with
  // the checkout still behind it, which is the state that the voucher link has to deal with.
  await checkoutPage(device).getByRole('button', { name: 'Log in' }).click()
  await signInOn(page, loginPage(device), 'sam@example.com')
  await expect(profilePage(device).getByLabel('Email')).toHaveValue('sam@example.com')

  await device.openLink('vantaros://?vc=FREESIDE')
  // That the profile can still be filled in shows that the link left it open. The basket entry
  // becoming visible afterwards shows that the checkout no longer covers the basket.
  await completeProfile(device)
  await expect(basketEntry(page, 'Free Side')).toBeVisible()
})

test('deletes the account on the site, and signs out at once, whatever the backend answers', async ({
  page,
  device,
  sandbox,
}) => {
  sandbox.setFlags({ MyAccountDelete: true, NativeAppAccountDeletedSheetIOS: true })
  // Nothing in this test releases the held request, so the token has to go without an answer to
  // it.
  sandbox.hold('logout')
  await rememberCustomer(page, sandbox)
  await startSignedInOrder(page)

  await openAccountPage(page, 'Delete Account')
  await accountPage(device).getByRole('button', { name: 'Delete my account' }).click()
  await expect(button(page, 'Open Settings')).toBeVisible()
  // Checked while the confirmation sheet is still open: signing out must not wait until the
  // customer presses Done.
  await expect.poll(() => storedToken(page)).toBeNull()
  await button(page, 'Done').click()
  await expect(button(page, 'Pick Up')).toBeVisible()
  // Looks at the backend's own list of customers, since a signed-out app alone would not show that
  // the account was deleted.
  expect(sandbox.state.data.customers.map(({ id }) => id)).not.toContain('customer-mia')
})

test('deletes the account at the identity provider', async ({ page, device, sandbox }) => {
  sandbox.setFlags({ ...IDENTITY_PROVIDER_FLAGS, MyAccountDelete: true })
  await rememberCustomer(page, sandbox)
  await startSignedInOrder(page)

  await openAccountPage(page, 'Delete Account')
  await accountPage(device).getByRole('button', { name: 'Delete my account' }).click()
  // Here deleting continues at the identity provider, which asks for the email and a second
  // confirmation. The app returns home by itself after that, with no sheet to dismiss.
  await identityProviderPage(device).getByLabel('Email').fill('mia@example.com')
  await identityProviderPage(device).getByRole('button', { name: 'Delete for good' }).click()
  await expect(button(page, 'Pick Up')).toBeVisible()
  await expect.poll(() => storedToken(page)).toBeNull()
  expect(sandbox.state.data.customers.map(({ id }) => id)).not.toContain('customer-mia')
})

test('an expired token is dropped at launch, and a session that the site ends closes the account for the login page', async ({
  page,
  device,
}) => {
  // The negative number puts the expiry in the past, so the app launches with a token that is
  // already out of date.
  await storeToken(page, customerTokenExpiringIn(-60))
  await startPickupOrder(page)
  // Read once without polling: by the time the pickup order has started, the token must already be
  // gone.
  expect(await storedToken(page)).toBeNull()
  await pressAccountTab(page)
  await untilSignedIn(page, () => signInOn(page, loginPage(device)))

  // Ends the site's session while the app still holds its token, so the two disagree when the
  // account page is opened. The app must then drop the token and show the login page.
  await page.context().clearCookies()
  await openAccountPage(page, 'My Details')
  await expect(page.getByText('We couldn’t confirm your login.')).toBeVisible()
  await expect(loginPage(device).getByRole('heading', { name: 'Welcome back' })).toBeVisible()
  await expect.poll(() => storedToken(page)).toBeNull()

  await device.pressBack()
  await expectMenu(page)
  // The two checks differ in strength: the login view may stay in the page as long as it is not
  // visible, but the account view must be gone from it altogether.
  await expect(page.getByTestId('webview-login')).toBeHidden()
  await expect(page.getByTestId('webview-my-account')).toHaveCount(0)
})

test('the More screen opens the terms and the licences', async ({ page, device, sandbox }) => {
  sandbox.setFlags({ NativeAppLicenses: true })
  await startPickupOrder(page)
  await page.getByRole('tab', { name: 'More' }).click()

  // `as const` keeps each row a pair of literal strings. Going back at the end of a round returns
  // to the More screen, where the next entry is pressed.
  for (const [entry, text] of [
    ['Terms & Conditions', 'Vouchers have no cash value'],
    ['Open Source Licenses', 'react-native: Copyright'],
    ['Android Licenses', 'expo-secure-store'],
  ] as const) {
    await button(page, entry).click()
    await expect(device.webView('webview-scene').locator('body')).toContainText(text)
    await device.pressBack()
  }
})
