/*
 * Feeds the app generated links and follows a sign-in token through a whole order, looking for
 * places where it must not turn up. The sandbox records events and requests, while the browser
 * supplies console lines, storage and the bank page's address. The token test gathers all of these
 * first and compares them with the token in one go at the end.
 */
import * as fc from 'fast-check'
import { ORIGINS } from '../sandbox/origins'
import { deepLink, reveals } from '../test/hostileInput'
import {
  IDENTITY_PROVIDER_FLAGS,
  identityProviderPage,
  loginPage,
  signInOn,
  storedToken,
  untilSignedIn,
} from './support/accountSteps'
import { checkoutPage, enterDetails, expectOrderPlaced, openCheckout, payWith } from './support/checkoutSteps'
import { expectNoCrash } from './support/expectNoCrash'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { startPickupOrder } from './support/orderSteps'

test('generated links break no screen', async ({ page, device, sandbox }) => {
  sandbox.setFlags({ customers: true })
  await startPickupOrder(page)

  // The fixed seed yields the same 60 links in each run, so a failing link can be reproduced, and
  // the step's title names it.
  for (const link of fc.sample(deepLink, { seed: 7, numRuns: 60 })) {
    await test.step(link, () => device.openLink(link))
  }

  // A link is ignored while an earlier link's screen is waiting for its texts.
  const menuTab = page.getByRole('tab', { name: 'Menu', exact: true, includeHidden: true }).first()
  // Each attempt opens the link again, since an ignored one is not taken up later. One attempt
  // waits up to 10 seconds, all together up to 60.
  await expect(async () => {
    await device.openLink('vantaros://pickup?storeNo=1001')
    await expect(menuTab).toBeAttached({ timeout: 10_000 })
  }).toPass({ timeout: 60_000 })
  expectNoCrash(sandbox)
})

for (const signIn of ['the login page', 'the identity provider']) {
  test(`after an order, the token from ${signIn} is in no event, log line or plain storage`, async ({
    page,
    context,
    device,
    sandbox,
  }) => {
    const isProvider = signIn === 'the identity provider'
    const logLines: string[] = []
    // Attached before the app is used, so that lines written during the sign-in are caught too.
    context.on('console', (message) => logLines.push(message.text()))
    sandbox.setFlags({
      customers: true,
      IsKivVersionThreeEnabled: true,
      ...(isProvider && IDENTITY_PROVIDER_FLAGS),
    })

    await startPickupOrder(page)
    await page.getByRole('tab', { name: 'My Account' }).click()
    await untilSignedIn(page, () =>
      signInOn(page, isProvider ? identityProviderPage(device) : loginPage(device)),
    )
    const token = (await storedToken(page)) ?? ''
    // Without a real token the search at the end would prove nothing.
    expect(token).not.toBe('')

    // Failures are reported with the most detail.
    sandbox.fail('validateBasket', { status: 500 }, { times: 1 })
    // The two failures are used up in turn, first a bare status 500 and then an error with a
    // message, so that both kinds of report are written before the basket works.
    sandbox.fail('validateBasket', { error: 'Pricing is down' }, { times: 1 })
    await openCategory(page, 'Sides')
    await addFromCard(page, 'Garlic Bread')
    await expect.poll(() => sandbox.events('UBO.MOBILE.Flow.Error.Network')).not.toEqual([])
    await addFromCard(page, 'Garlic Bread')
    await openCheckout(page)
    await enterDetails(device)
    await payWith(device, 'Bank')
    const approve = checkoutPage(device).getByRole('link', { name: 'Approve' })
    // Read before the click, which leaves the bank's page and its address behind.
    const atTheBank = await approve.evaluate(() => location.href)
    await approve.click()
    await expectOrderPlaced(page, device)
    await expect.poll(() => sandbox.events('UBO.MOBILE.Flow.Checkout.Purchase')).toHaveLength(1)

    const stored = await page.evaluate(() => Object.entries(localStorage).map((entry) => entry.join('=')))
    // The sign-in itself and the backend's authorization header are where the token belongs.
    const sent = sandbox.state.requests
      .filter(({ url }) => new URL(url).origin !== ORIGINS.identity)
      .map(({ operation, url, body, headers }) => JSON.stringify([url, body, !operation && headers]))
    // Keychain entries are left out because the token is kept there on purpose. Headers were kept
    // only for requests without an operation name.
    const places = [
      atTheBank,
      ...logLines,
      ...sent,
      ...stored.filter((entry) => !entry.startsWith('keychain:')),
    ]
    expect(places.filter((text) => reveals(text, token))).toEqual([])
  })
}
