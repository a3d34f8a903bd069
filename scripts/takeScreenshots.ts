// Orders a pizza in the browser build and keeps the README's pictures of it.
import { chromium, type Page } from '@playwright/test'
import { applyVoucher, openBasket, pressCheckout } from '../e2e/support/basketSteps'
import { completeCheckout } from '../e2e/support/checkoutSteps'
import { Device } from '../e2e/support/Device'
import { openCategory, openProduct } from '../e2e/support/menuSteps'
import { choosePickupStore, orderNow } from '../e2e/support/orderSteps'
import { startProxy } from '../e2e/support/startProxy'
import { createSandbox } from '../sandbox/createSandbox'
import { demoFlags } from '../sandbox/demoFlags'
import { buildPage } from './browser/buildPage'
import { findChromium, installChromiumIfMissing } from './browser/findChromium'
import { originOf, PAGES } from './browser/pages'

/** Long enough for pictures to fade in. */
const SETTLING_MS = 2000

/**
 * Overwrites the picture of that name. The path is relative, so the script has to start in the
 * repository's root.
 */
async function keep(page: Page, name: string) {
  await page.waitForTimeout(SETTLING_MS)
  await page.screenshot({ path: `docs/screenshots/${name}.png` })
}

/**
 * One continuous order: each step starts from the screen that the one before it left, so a picture
 * cannot be moved or dropped without minding the steps around it.
 */
async function orderAPizza(page: Page) {
  await page.goto(originOf(PAGES.app))
  await keep(page, 'home')

  await choosePickupStore(page)
  await orderNow(page)
  await openCategory(page, 'Pizzas')
  await keep(page, 'menu')

  await openProduct(page, 'Margherita')
  await keep(page, 'product')

  await page.getByRole('button', { name: /^Add To Order/i }).click()
  await openBasket(page)
  await applyVoucher(page, 'SAVE20')
  const confirmation = page.getByText('Voucher added to your order')
  // Waiting for the message to appear comes first, because a wait for hidden also succeeds while
  // the message is not there yet. Only then does its disappearance mean that the basket can be
  // pictured without it.
  await confirmation.waitFor()
  await confirmation.waitFor({ state: 'hidden' })
  await keep(page, 'basket')

  await pressCheckout(page)
  await completeCheckout(page, new Device(page))
  await keep(page, 'tracker')
}

async function main() {
  installChromiumIfMissing()
  buildPage(PAGES.app)
  // Chromium normally goes around a proxy for loopback addresses. The `<-loopback>` bypass rule
  // below takes that exception away, so requests to localhost reach this proxy too.
  const proxy = await startProxy(createSandbox({ flags: demoFlags('{"HardUpsell":false}') }))
  const browser = await chromium.launch({ executablePath: findChromium() })
  try {
    await orderAPizza(
      await browser.newPage({
        viewport: { width: 390, height: 844 },
        locale: 'en-AU',
        proxy: { server: proxy.address, bypass: '<-loopback>' },
      }),
    )
  } finally {
    // Runs after a failed step as well. The browser goes first, while the proxy that it talks to
    // is still up.
    await browser.close()
    proxy.stop()
  }
}

void main()
