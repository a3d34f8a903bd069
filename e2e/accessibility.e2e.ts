/*
 * Walks through two ordering flows and runs axe on each screen along the way. Each step first
 * brings a screen up, usually waits for something that belongs to it, and then calls `audit`,
 * which records findings without ending the test. The first test follows the order from home to
 * tracker; the second stays in the address sheet. The steps depend on each other, so a screen can
 * be audited only if the navigation before it worked.
 */
import { AxeBuilder } from '@axe-core/playwright'
import type { Page } from '@playwright/test'
import { demoFlags } from '../sandbox/demoFlags'
import { openBasket, pressCheckout } from './support/basketSteps'
import { completeCheckout } from './support/checkoutSteps'
import { expect, test } from './support/fixture'
import { addressSheet, HOME_SHEET_FLAGS, orderNowInSheet, sheetButton } from './support/homeSheetSteps'
import { openCategory, openProduct } from './support/menuSteps'
import { fillFields, openAddressForm, orderNow } from './support/orderSteps'

// In a browser, the runtime keeps the focus inside a modal with one of these on either side. Phones have none.
const FOCUS_BRACKET = 'div[role="presentation"][tabindex="0"]:empty'

/**
 * Checks the page as it stands at the moment of the call, so callers must wait for the screen
 * first. `runOnly` picks the WCAG A and AA rules by tag, and `rules` then adds one rule and takes
 * one away.
 */
async function audit(page: Page, screen: string) {
  const { violations } = await new AxeBuilder({ page })
    .exclude(FOCUS_BRACKET)
    .options({
      runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
      rules: {
        // Finds what can be pressed but has no role.
        'focus-order-semantics': { enabled: true },
        // The brand's blues, green and greys fall short of 4.5 to 1, and are not ours to change.
        'color-contrast': { enabled: false },
      },
    })
    .analyze()
  // Each offending element becomes its own line: one violation with three nodes gives three
  // strings, each with the rule's id and the element's HTML.
  const findings = violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html}`))
  // A soft expectation marks the test as failed but lets it go on, so one run reports the findings
  // of all screens it reaches. `screen` labels the failure, as the same test audits many.
  expect.soft(findings, screen).toEqual([])
}

test('every control on the way to an order has a role and a name', async ({ page, device, sandbox }) => {
  // Triples the timeout, since each audit scans a whole page.
  test.slow()
  // `exact` applies to string names only; Playwright ignores it for a regular expression, so
  // patterns need their own anchors.
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true })
  // `HardUpsell` comes after the spread so that it overrides whatever the demo flags say.
  sandbox.setFlags({ ...demoFlags(), HardUpsell: false })

  await page.goto('/')
  await expect(button('Pick Up')).toBeVisible()
  await audit(page, 'home')

  await openAddressForm(page)
  await fillFields(page, { 'Street Number': '12', Street: 'Wattle Street', Suburb: 'Harbourside' })
  await audit(page, 'address form')

  await button('Find Address').click()
  await expect(button(/12 Wattle Street/)).toBeVisible()
  await audit(page, 'address results')

  // The link leaves the delivery address behind and continues the same session with pickup, which
  // is the order that the rest of the test completes.
  await device.openLink('vantaros://pickup')
  await page.getByRole('searchbox').fill('Harbourside')
  await expect(button(/^Harbourside/i).first()).toBeVisible()
  await audit(page, 'store search')

  await button(/^Harbourside/i)
    .first()
    .click()
  await button(/Later/).click()
  await audit(page, 'order time')

  await orderNow(page)
  await expect(page.getByTestId('menu-pages-list')).toBeVisible()
  await audit(page, 'menu')

  await openCategory(page, 'Pizzas')
  await audit(page, 'category')

  await openProduct(page, 'Margherita')
  await expect(button(/^Add to order/i)).toBeVisible()
  await audit(page, 'product')

  await button(/^Add to order/i).click()
  await openBasket(page)
  await audit(page, 'basket')

  await pressCheckout(page)
  // The checkout is a web view, so the wait looks for a field inside its page and not merely for
  // the view around it.
  await expect(device.webView('webview-checkout').getByLabel('Name')).toBeVisible()
  await audit(page, 'checkout')

  await completeCheckout(page, device)
  await audit(page, 'tracker')
})

test('every control of the address sheet has a role and a name', async ({ page, sandbox }) => {
  test.slow()
  const search = (text: string) => page.getByRole('searchbox').fill(text)
  // Locators are looked up again at each use, so `prediction` and `store` can be declared before
  // the lists exist.
  const prediction = page.getByRole('button', { name: /12 Wattle Street/ }).first()
  const store = page.getByTestId('pickup-store-list').getByRole('button', { name: /^Harbourside\./ })
  sandbox.setFlags({ ...HOME_SHEET_FLAGS, customers: true })

  await page.goto('/')
  await expect(sheetButton(page, 'Pick Up')).toBeVisible()
  await audit(page, 'home sheet')

  await sheetButton(page, 'Pick Up').click()
  await search('Harbourside')
  await page.getByTestId('pickup-predictions-list-item-0').click()
  await expect(store.first()).toBeVisible()
  await audit(page, 'pickup stores')

  await store.first().click()
  await page.getByTestId('order-later-expander-button').click()
  await expect(page.getByRole('combobox', { name: 'Choose Time' })).toBeVisible()
  await audit(page, 'order time')

  await orderNowInSheet(page)
  // More than one pill can be in the page at once, so the filter keeps the visible one before
  // looking for its button.
  await page
    .getByTestId('order-detail-pill')
    .filter({ visible: true })
    .getByRole('button', { name: /Harbourside/i })
    .click()
  await expect(sheetButton(page, 'Confirm')).toBeVisible()
  await audit(page, 'order details')

  // The sheet is still open on the pickup order here. Switching it to Delivery and pressing Edit
  // leads to the address search that is audited last.
  await addressSheet(page).getByTestId('service-method-toggle').getByText('Delivery').click()
  await page.getByTestId('change-delivery-address').getByRole('button', { name: 'Edit' }).click()
  await search('12 Wattle Street')
  await expect(prediction).toBeVisible()
  await audit(page, 'delivery search')
})
