/*
 * Drives a catalogue of interface sections in a browser and checks how they draw and behave. The
 * section names are read from disk while the tests are being declared, which gives one drawing
 * test per section and the number of links to expect. The overlay tests all start from the same
 * freshly opened section, and positions are checked by comparing rectangles measured through
 * `edgesOf`. Elements are mostly found by role and accessible name, so renaming a button breaks a
 * test as surely as removing it.
 */
import { readdirSync } from 'node:fs'
import path from 'node:path'
import type { Locator, Page } from '@playwright/test'
import { expect, test } from './support/fixture'

const CATALOGUE = 'http://localhost:8082'

/**
 * Read synchronously, because the loop below declares its tests while the module loads.
 * `kit-bars.tsx` becomes `kit-bars`, which serves as both the test's name and the query value.
 */
const sections = readdirSync(path.join(__dirname, '../catalogue/sections'))
  .filter((file) => file.endsWith('.tsx'))
  .map((file) => path.basename(file, '.tsx'))

const openSection = (page: Page, name: string) => page.goto(`${CATALOGUE}/?section=${name}`)

const button = (scope: Page | Locator, name: string) => scope.getByRole('button', { name, exact: true })

async function edgesOf(element: Locator) {
  // Waits first, since a hidden element would measure as zeros. The edges are relative to the
  // viewport, so they move when the content scrolls.
  await expect(element).toBeVisible()
  return element.evaluate((node) => {
    const { top, right, bottom, left } = node.getBoundingClientRect()
    return { top, right, bottom, left }
  })
}

test('the contents link to every section', async ({ page }) => {
  await page.goto(CATALOGUE)
  // Counts the links on the whole page, so a link to anything but a section would fail this too.
  await expect(page.getByRole('link')).toHaveCount(sections.length)
})

for (const name of sections) {
  test(`the section ${name} draws without an error`, async ({ page }) => {
    const errors: string[] = []
    // Attached before the page is opened, because messages logged earlier are not replayed to a
    // new listener.
    page.on('console', (message) => {
      if (message.type() === 'error') errors.push(message.text())
    })

    await openSection(page, name)
    // Retries until some non-blank text is drawn. The check of `errors` after it looks only once,
    // so it must not run before the section has rendered.
    await expect(page.getByTestId('catalogue-section')).toHaveText(/\S/)
    expect(errors).toEqual([])
  })
}

test.describe('overlays', () => {
  test.beforeEach(({ page }) => openSection(page, 'kit-overlays'))

  for (const kind of ['Modal', 'Sheet']) {
    test(`a ${kind} closes by its buttons, its scrim and the system's request`, async ({ page }) => {
      const dialog = page.getByRole('dialog', { name: 'About our pricing' })
      // Kept as functions so that each runs only on its own turn, after the overlay has been
      // opened afresh. The click at 5, 5 lands in the corner of the window, on the scrim.
      const waysToClose = [
        () => button(dialog, 'close').click(),
        () => button(dialog, 'back').click(),
        () => button(dialog, 'Not now').click(),
        () => page.mouse.click(5, 5),
        () => page.keyboard.press('Escape'),
      ]
      for (const close of waysToClose) {
        await button(page, `${kind}: stacked`).click()
        await expect(dialog).toBeVisible()
        await close()
        await expect(dialog).toBeHidden()
      }
    })

    test(`a long ${kind} scrolls between its title and its footer`, async ({ page }) => {
      await button(page, `${kind}: scrolling`).click()
      const body = page.getByText('Delivery prices include')
      const { top } = await edgesOf(body)

      // The wheel scrolls whatever lies under the pointer, so the pointer has to be over the
      // content first.
      await page.mouse.move(200, 400)
      await page.mouse.wheel(0, 300)
      await expect.poll(async () => (await edgesOf(body)).top).toBeLessThan(top)
      await expect(button(page, 'close')).toBeInViewport({ ratio: 1 })
      await expect(button(page, 'Got it')).toBeInViewport({ ratio: 1 })
    })
  }

  test('overlays opened in a sheet draw above it, and the root host works again afterwards', async ({
    page,
  }) => {
    const sheet = page.getByRole('dialog')
    await button(page, 'Sheet: form').click()
    await sheet.getByRole('combobox').click()
    // A single match on the whole page shows that the list is not drawn a second time outside the
    // sheet.
    await expect(button(page, '6:45 pm')).toHaveCount(1)
    await button(sheet, '6:45 pm').click()
    await expect(sheet.getByRole('combobox')).toHaveText('6:45 pm')

    await button(sheet, 'Save time').click()
    await button(sheet.getByRole('alert'), 'close').click()
    await button(sheet, 'close').click()

    const field = page.getByRole('combobox', { name: 'Delivery time' })
    await field.click()
    await button(page, '5:45 pm').click()
    await expect(field).toHaveText('5:45 pm')
  })

  test('a popover low on the screen opens above its anchor and closes on a press outside', async ({
    page,
  }) => {
    await button(page, 'Languages').click()
    const anchor = await edgesOf(button(page, 'Languages'))
    const list = await edgesOf(page.getByRole('list'))
    // The gap, and the card's border.
    expect(anchor.top - list.bottom).toBeCloseTo(9, 0)
    // With zero digits, less than half a pixel of difference passes: 1.4 would do, 1.6 would not.
    expect(list.left - anchor.left).toBeCloseTo(1, 0)

    await page.mouse.click(5, 5)
    await expect(page.getByRole('list')).toBeHidden()
  })

  test('tooltips stand beside their target', async ({ page }) => {
    const tooltip = page.getByRole('tooltip')
    await button(page, 'Tail above').click()
    const target = await edgesOf(button(page, 'Tail above'))
    const bubble = await edgesOf(tooltip)
    expect(target.top - bubble.bottom).toBeCloseTo(16, 0)
    // Left plus right is twice the centre, so the centres may be less than one pixel apart. A
    // target from 100 to 200 and a bubble from 90 to 211 differ by 1 here, half a pixel in truth.
    expect(Math.abs(bubble.left + bubble.right - target.left - target.right)).toBeLessThan(2)
    await button(tooltip, 'close').click()
    await expect(tooltip).toBeHidden()

    await page.getByText('Hover here').hover()
    await expect(tooltip).toHaveText('Shown under the pointer')
    await page.mouse.move(5, 5)
    await expect(tooltip).toBeHidden()
  })

  test('a snack bar leaves the screen around it in reach', async ({ page }) => {
    await button(page, 'With action').click()
    await button(page, 'Error on top').click()
    await expect(page.getByRole('alert')).toHaveCount(2)
    // A click fails if anything covers its point, here the margin beside the upper bar.
    await page.getByTestId('catalogue-section').click({ position: { x: 5, y: 40 } })

    await button(page, 'Undo').click()
    // Undo must take away its own bar and leave the error standing.
    await expect(page.getByRole('alert')).toHaveText('That voucher has expired.')
  })
})

test('a strip of tabs brings the selected one to its middle', async ({ page }) => {
  await openSection(page, 'kit-bars')
  const tab = page.getByRole('navigation', { name: 'Categories' }).getByRole('tab', { name: 'Chicken' })
  await tab.click()

  // Polled because the strip may still be moving after the click. Edges at 150 and 238 have their
  // centre at 194, which is 1 away from 195 and passes.
  await expect
    .poll(async () => {
      const { left, right } = await edgesOf(tab)
      return Math.abs((left + right) / 2 - 195)
    })
    .toBeLessThan(2)
})
