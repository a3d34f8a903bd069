import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { rememberCustomer } from './support/accountSteps'
import { basketEntry, basketTotal, openBasket, pressCheckout, startWithBasket } from './support/basketSteps'
import { checkoutPage, completeCheckout, openCheckout } from './support/checkoutSteps'
import { expectNoCrash } from './support/expectNoCrash'
import { expect, test } from './support/fixture'
import { addFromCard, openCategory } from './support/menuSteps'
import { choosePickupStore, fillFields, openAddressForm, orderNow } from './support/orderSteps'

const TIME_OUT_MS = 15_000
const LONGEST_RETRY_WAIT_MS = 2400

const FAULTS = {
  'HTTP 500': (sandbox, target) => sandbox.fail(target, { status: 500 }),
  'a dropped connection': (sandbox, target) => sandbox.drop(target),
  'a time-out': (sandbox, target) => void sandbox.hold(target),
  'a GraphQL error': (sandbox, target) => sandbox.fail(target, { error: 'The ovens are down' }),
  'null data': (sandbox, target) => sandbox.fail(target, { data: null }),
} satisfies Record<string, (sandbox: Sandbox, target: string) => void>

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const placedTotals = (sandbox: Sandbox) => [...sandbox.state.orders.values()].map(({ basket }) => basket.total)

test.beforeEach(({ page }) => page.clock.install())
test.afterEach(({ sandbox }) => expectNoCrash(sandbox))

for (const [fault, provoke] of Object.entries(FAULTS)) {
  test(`an order is finished although each operation first meets ${fault}`, async ({
    page,
    device,
    sandbox,
  }) => {
    // With one attempt a request, a single jump of the clock ends it. Retries have their own journey.
    await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
    const snackbar = page.getByText('Something went wrong, please try again')
    const retryMenu = button(page, 'Loading failed. Press here to retry')
    const storeRow = button(page, /^Harbourside/i).first()

    /** The backend is back once the app has told of the failure. */
    const failing = (target: string, act: () => Promise<unknown>, expectTold: () => Promise<void>) =>
      test.step(target, async () => {
        const asked = sandbox.requests(target).length
        provoke(sandbox, target)
        await act()
        await expect.poll(() => sandbox.requests(target).length).toBeGreaterThan(asked)
        if (fault === 'a time-out') await page.clock.fastForward(TIME_OUT_MS)
        await expectTold()
        sandbox.restore()
      })

    await rememberCustomer(page, sandbox)
    await failing(
      'customer',
      () => page.goto('/'),
      () => expect(button(page, 'Delivery')).toBeVisible(),
    )

    await openAddressForm(page)
    await fillFields(page, { 'Street Number': '12', Street: 'Wattle Street', Suburb: 'Harbourside' })
    await failing(
      'deliverySearch',
      () => button(page, 'Find Address').click(),
      () => expect(page.getByText('Something went wrong. Please go back and try again.')).toBeVisible(),
    )
    await device.pressBack()
    await button(page, 'Find Address').click()
    await expect(button(page, /12 Wattle Street/)).toBeVisible()

    await device.openLink('vantaros://pickup')
    await failing(
      'storeSearch',
      () => page.getByRole('searchbox').fill('Harbour'),
      () => expect(page.getByTestId('no-results')).toBeVisible(),
    )
    await page.getByRole('searchbox').fill('Harbourside')

    await failing(
      'store',
      () => storeRow.click(),
      () => expect(snackbar).toBeVisible(),
    )
    await expect(page.getByRole('searchbox')).toBeVisible()
    await page.clock.fastForward(TIME_OUT_MS)
    await expect(snackbar).toBeHidden()

    const storeLoad = page.waitForResponse((answer) => /storeQuery/.test(answer.request().postData() ?? ''))
    await failing(
      'orderingTimeSlots',
      () => storeRow.click().then(async () => (await storeLoad).finished()),
      () => expect(snackbar).toBeVisible(),
    )
    await device.pressBack()
    await storeRow.click()

    await failing(
      'menuTransitional',
      () => orderNow(page),
      () => expect(retryMenu).toBeVisible(),
    )
    await failing(
      'offers',
      () => retryMenu.click(),
      () => expect(retryMenu).toBeVisible(),
    )
    await retryMenu.click()

    await openCategory(page, 'Sides')
    await failing(
      'validateBasket',
      async () => {
        await addFromCard(page, 'Garlic Bread')
        await page.getByRole('tab', { name: /^My Order/ }).click()
      },
      () => expect(basketTotal(page)).toHaveText('Unavailable'),
    )
    await expect(basketEntry(page, 'Garlic Bread')).toBeVisible()
    await button(page, /^Try again/).click()
    await expect(basketTotal(page)).toHaveText('$5.00')

    await pressCheckout(page)
    await completeCheckout(page, device)
    expect(placedTotals(sandbox)).toEqual([5])
  })
}

test('a backend that stumbles is asked again, and the customer notices nothing', async ({ page, sandbox }) => {
  await startWithBasket(page, sandbox, { lines: [{ productCode: 'SIDE.GARLICBREAD', sizeCode: 'REGULAR' }] })
  const asked = () => sandbox.requests('validateBasket').length
  const before = asked()
  sandbox.hold('validateBasket', { times: 1 })
  sandbox.drop('validateBasket', { times: 2 })
  sandbox.fail('validateBasket', { status: 500 }, { times: 2 })

  await page.getByRole('button', { name: 'Remove Garlic Bread' }).click()
  await expect.poll(asked).toBe(before + 1)
  await page.clock.fastForward(TIME_OUT_MS)
  for (const retries of [1, 2, 3]) {
    await expect.poll(() => sandbox.events('UBO.MOBILE.Flow.Error.RetryAttempt').length).toBeGreaterThanOrEqual(retries)
    await page.clock.fastForward(LONGEST_RETRY_WAIT_MS)
  }

  await expect.poll(() => [...sandbox.state.baskets.values()][0]?.basket.lines).toEqual([])
  await expect(basketTotal(page)).toHaveText('$0.00')
})

test('an order started before its store has loaded is for that store', async ({ page, device, sandbox }) => {
  await page.goto('/')
  const storeLoad = sandbox.hold('store')
  await choosePickupStore(page)
  await orderNow(page)
  storeLoad.release()

  await openCategory(page, 'Sides')
  await addFromCard(page, 'Garlic Bread')
  await openCheckout(page)
  await completeCheckout(page, device)
  expect([...sandbox.state.orders.values()]).toMatchObject([{ input: { header: { storeNo: 1001 } } }])
})

test('a checkout page that does not load can be left, and opened again', async ({ page, device, sandbox }) => {
  await startWithBasket(page, sandbox, { lines: [{ productCode: 'SIDE.GARLICBREAD', sizeCode: 'REGULAR' }] })
  sandbox.drop('/nativeAppCheckout')
  await pressCheckout(page)
  await expect(page.getByTestId('payment-webview-load-error')).toBeVisible()

  sandbox.restore()
  await device.pressBack()
  await openBasket(page)
  await pressCheckout(page)
  await expect(checkoutPage(device).getByRole('region', { name: 'Your order' })).toContainText('Garlic Bread')
  await completeCheckout(page, device)
  expect(placedTotals(sandbox)).toEqual([5])
})
