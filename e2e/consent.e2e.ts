/*
 * Drives the app through the privacy banner and through relaunches, then reads from the sandbox
 * which reporting services received events. The sandbox's record keeps growing across page loads
 * within a test, so counts are cumulative until a test replaces the record. A check that nothing
 * arrived means something only after visit, which returns once a new screen view has been sent.
 * Checks that something arrived mostly poll, since events come in asynchronously.
 */
import type { Page } from '@playwright/test'
import type { Sandbox } from '../sandbox/createSandbox'
import { EVENT_PREFIX } from '../src/reporting/senders/eventPrefix'
import type { Device } from './support/Device'
import { expect, test } from './support/fixture'
import { startDeliveryOrder } from './support/orderSteps'

const GATED_SERVICES = ['app-insights', 'facebook', 'firebase', 'firebase-performance', 'new-relic', 'swrve']

function reachedServices(sandbox: Sandbox) {
  // The result follows the order of GATED_SERVICES, not the order of arrival, and names a service
  // once however many events it got. That lets callers compare it with the whole list by toEqual.
  return GATED_SERVICES.filter((service) => sandbox.events().some((event) => event.service === service))
}

async function answerBanner(page: Page, answer: string) {
  const banner = page.getByRole('dialog', { name: 'Your privacy' })
  await banner.getByRole('button', { name: answer }).click()
  await expect(banner).toBeHidden()
}

async function changeAnswer(page: Page, answer: string) {
  await page.getByRole('button', { name: 'Privacy settings' }).click()
  await answerBanner(page, answer)
}

/** Opens a screen and waits for the last send of its screen view, the flag service's, which no consent gates. */
async function visit(link: string, device: Device, sandbox: Sandbox) {
  const screenViews = () => sandbox.events().filter(({ name }) => name.startsWith('screenview.')).length
  // The launch has a screen view of its own. Without this wait, before could be 0 and the launch's
  // view would pass for the one that the link opens.
  await expect.poll(screenViews).toBeGreaterThan(0)
  const before = screenViews()
  await device.openLink(link)
  await expect.poll(screenViews).toBeGreaterThan(before)
}

test.beforeEach(({ device }) => device.set({ locationPermission: 'granted' }))

test('a market without a banner reports from the start', async ({ page, device, sandbox }) => {
  await page.goto('/')
  await visit('vantaros://pickup', device, sandbox)

  await expect.poll(() => reachedServices(sandbox)).toEqual(GATED_SERVICES)
  await expect.poll(() => sandbox.events('first_open')).toHaveLength(1)
  await expect(page.getByRole('dialog', { name: 'Your privacy' })).toBeHidden()
})

test('every launch identifies the device to Swrve, and is then announced', async ({ page, sandbox }) => {
  for (const launches of [1, 2]) {
    await page.goto('/')
    await expect.poll(() => sandbox.events('app_open')).toHaveLength(launches)
    for (const name of ['identify', 'account_status', 'user_update']) {
      // No polling here: the device must already be identified when app_open arrives, so a late
      // identify fails the test.
      expect(sandbox.events(name).filter(({ service }) => service === 'swrve')).toHaveLength(launches)
    }
  }
  expect(sandbox.events('first_open')).toHaveLength(1)
})

for (const os of ['android', 'ios'] as const) {
  test(`on ${os}, the services hear from the app only while they have consent`, async ({
    page,
    device,
    sandbox,
  }) => {
    await device.set({ os, country: 'NL' })
    await page.goto('/')

    await answerBanner(page, 'Reject all')
    await visit('vantaros://pickup', device, sandbox)
    expect(reachedServices(sandbox)).toEqual([])

    await changeAnswer(page, 'Accept all')
    await visit('vantaros://delivery', device, sandbox)
    await expect.poll(() => reachedServices(sandbox)).toEqual(GATED_SERVICES)
    await expect
      .poll(() => sandbox.events('UBO.MOBILE.Flow.ScreenView').map(({ service }) => service))
      .toEqual(expect.arrayContaining(['app-insights', 'new-relic']))
    expect(sandbox.events('screenview')[0]?.properties).toMatchObject({ app_market: 'NL' })

    await changeAnswer(page, 'Reject all')
    // Drops what the gated services received while consent held, so the last check sees only
    // events sent after the withdrawal. The ungated events stay, because visit first waits for a
    // count above 0.
    sandbox.state.telemetry = sandbox.events().filter(({ service }) => !GATED_SERVICES.includes(service))
    await visit('vantaros://pickup', device, sandbox)
    expect(reachedServices(sandbox)).toEqual([])
  })
}

test('a relaunch after a look at pickup does not report where the customer lives', async ({
  page,
  device,
  sandbox,
}) => {
  const reports = () => JSON.stringify(sandbox.events(`${EVENT_PREFIX}Flow.StartUserJourneyOnMenu.Ignored`))
  const pickUp = page.getByRole('button', { name: 'Pick Up', exact: true })
  await device.set({ settings: { PERSIST_LAST_ROUTE: 'false' } })
  await startDeliveryOrder(page)
  await page.reload()
  await pickUp.click()
  await expect(page.getByRole('searchbox')).toBeVisible()
  await page.reload()

  // Waits for a report that mentions Pickup first; with an empty list, the check for the absent
  // street would pass without proving anything.
  await expect.poll(reports).toContain('Pickup')
  expect(reports()).not.toContain('Wattle')
})
