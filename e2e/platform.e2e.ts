import type { Page } from '@playwright/test'
import { frameScript } from '../sandbox/site/frameScript'
import { expect, test as base } from './support/fixture'

const SECTION = 'http://localhost:8082/?section=platform'
const SITE = 'http://localhost:4101'
const OUTSIDE = 'http://localhost:4102'

const PAGE = `<!doctype html><script>${frameScript}</script>
<script>
  const post = (text) => window.ReactNativeWebView.postMessage(text)
  post(window.greeting + ' from ' + location.pathname + location.hash)
  document.addEventListener('message', (event) => post('heard ' + event.data))
  addEventListener('popstate', () => post('popped to ' + location.pathname))
</script>
<a href="${OUTSIDE}/bank">Outside</a> <a href="/refused">Refused</a> <a href="/stopped">Stopped</a>
<a href="/redirect?to=${OUTSIDE}/landing">Redirect</a> <a href="/redirect?to=/re%66used">Refused redirect</a>
<a href="/terms" target="_blank">New window</a> <a href="/broken">Broken</a>
<button onclick="location.href = '/scripted'">Script</button>
<button onclick="history.pushState(null, '', '/pushed')">Push</button>
<form method="post" action="/posted"><button>Submit</button></form>`

async function serveTestPages(input: string | URL | Request): Promise<Response> {
  const { pathname, searchParams } = new URL(input instanceof Request ? input.url : input)
  if (pathname === '/broken') throw new Error('The connection drops')
  const location = searchParams.get('to')
  if (location) return new Response(null, { status: 302, headers: { location } })
  return new Response(PAGE, { headers: { 'content-type': 'text/html' } })
}

const test = base.extend({
  sandbox: ({ sandbox }, provide) => provide({ ...sandbox, fetch: serveTestPages }),
})

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const expectLastEvent = (page: Page, event: string) =>
  expect.poll(async () => (await page.getByTestId('events').innerText()).split('\n').at(-1)).toBe(event)

test.describe('the web view', () => {
  test.beforeEach(async ({ page }) => {
    await page.goto(SECTION)
    await expectLastEvent(page, 'null: inline ciao')
    await press(page, 'Site')
    await expectLastEvent(page, `${SITE}: ciao from /`)
  })

  test('talks with a page, and loads it again for a new fragment', async ({ page }) => {
    await press(page, 'Inject')
    await expectLastEvent(page, `${SITE}: injected at /`)
    await press(page, 'Post')
    await expectLastEvent(page, `${SITE}: heard hello`)
    await press(page, 'Fragment')
    await expectLastEvent(page, `${SITE}: ciao from /#changed`)
  })

  test("keeps a history of its own, out of the tab's", async ({ page, device }) => {
    const site = device.webView('web-view')
    const tabHistory = await page.evaluate(() => history.length)

    await site.getByText('Outside').click()
    await expectLastEvent(page, `${OUTSIDE}: ciao from /bank`)
    await site.getByRole('button', { name: 'Script' }).click()
    await expectLastEvent(page, `${OUTSIDE}: ciao from /scripted`)
    await site.getByRole('button', { name: 'Push' }).click()
    await press(page, 'Inject')
    await expectLastEvent(page, `${OUTSIDE}: injected at /pushed`)

    await device.pressBack()
    await expectLastEvent(page, `${OUTSIDE}: popped to /scripted`)
    await device.pressBack()
    await expectLastEvent(page, `${OUTSIDE}: ciao from /bank`)
    expect(await page.evaluate(() => history.length)).toBe(tabHistory)
  })

  test('stays on the page when a load is refused, stopped or meant for a new window', async ({
    page,
    device,
  }) => {
    const site = device.webView('web-view')
    await site.getByText('Refused', { exact: true }).click()
    await site.getByText('Stopped').click()
    await expectLastEvent(page, 'stopped')
    await site.getByText('New window').click()
    await expectLastEvent(page, `window ${SITE}/terms`)

    await site.getByText('Refused redirect').click()
    await expectLastEvent(page, `${SITE}: ciao from /`)
    await expect(page.getByTestId('events')).not.toContainText('refused')
  })

  test('follows redirects and forms, and reports a page that fails', async ({ page, device }) => {
    const site = device.webView('web-view')
    await site.getByText('Redirect', { exact: true }).click()
    await expectLastEvent(page, `${OUTSIDE}: ciao from /landing`)
    await site.getByRole('button', { name: 'Submit' }).click()
    await expectLastEvent(page, `${OUTSIDE}: ciao from /posted`)
    await site.getByText('Broken').click()
    await expectLastEvent(page, `failed ${OUTSIDE}/broken`)
  })
})

test('a permission is asked for as the system would, and remembered', async ({ page, device }) => {
  await device.set({ os: 'ios', locationPermission: 'undetermined' })
  await page.goto(SECTION)
  await press(page, 'Location')
  await device.answerDialog("Don't allow")
  await expectLastEvent(page, 'location blocked')

  await page.reload()
  await expectLastEvent(page, 'null: inline ciao')
  await press(page, 'Location')
  await expectLastEvent(page, 'location blocked')
})

test('a wide window shows a phone, with its alerts inside it', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 900 })
  await page.goto(SECTION)
  const phone = page.frameLocator(`iframe[title="Vantaro's"]`)
  await phone.getByRole('button', { name: 'Alert' }).click()

  expect(await phone.getByRole('alertdialog').evaluate(() => window.innerWidth)).toBe(390)
  await phone.getByRole('button', { name: 'Restart' }).click()
  await expect(phone.getByTestId('events')).toContainText('restarted')
})
