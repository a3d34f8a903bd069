/*
 * Takes two maps through the same steps, one drawn in the page itself and one inside a web view.
 * The pin has to be in view, a tap has to change the coordinates in the caption, and a drag has to
 * change them again.
 */
import type { Locator, Page } from '@playwright/test'
import { expect, test } from './support/fixture'

async function dragNorth(page: Page, marker: Locator) {
  await marker.hover()
  const { x = 0, y = 0 } = (await marker.boundingBox()) ?? {}
  await page.mouse.down()
  await page.mouse.move(x + 20, y - 60, { steps: 4 })
  await page.mouse.up()
}

test('both maps move their pin to a tap and let it be dragged', async ({ page, device }) => {
  await page.goto('http://localhost:8082/?section=address-maps')
  const azurePage = device.webView('azure-map')
  const maps = [
    { name: 'Google', ground: page.getByTestId('google-map'), pin: page.getByText('Deliver Here') },
    { name: 'Azure', ground: azurePage.locator('#map'), pin: azurePage.getByAltText('Delivery Marker') },
  ]

  for (const { name, ground, pin } of maps) {
    const caption = page.getByText(`${name}: `)
    await expect(pin).toBeInViewport()
    await expect(caption).toHaveText(`${name}: -33.8710, 151.2050`)

    await ground.click({ position: { x: 179, y: 250 } })
    await expect(caption).toHaveText(/-33\.871[4-9], 151\.2050/)
    // The drag is compared with the caption as the tap left it, so a pin that answers taps alone
    // fails.
    const tapped = await caption.innerText()

    await dragNorth(page, pin)
    await expect(caption).not.toHaveText(tapped)
  }
})
