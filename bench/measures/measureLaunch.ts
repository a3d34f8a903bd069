import type { Browser } from '@playwright/test'
import { originOf, PAGES, type Page } from '../../scripts/browser/pages'
import { Phone } from '../Phone'
import { alternate, ratio } from '../results'

const REPEATS = 7

const USABLE_HOME = { selector: '[role="button"]', text: 'Pick Up', without: '[data-testid="splash"]' }

/** A first launch: nothing is stored and nothing is cached. */
function timeLaunch(phone: Phone, page: Page): Promise<number> {
  return phone.slowly(async () => {
    await phone.page.addInitScript((home) => {
      void window.sight.painted(home).then((startTime) => performance.mark('usable', { startTime }))
    }, USABLE_HOME)
    await phone.page.goto(originOf(page))
    await phone.page.evaluate((home) => window.sight.painted(home), USABLE_HOME)
    return phone.page.evaluate(() => performance.getEntriesByName('usable')[0]?.startTime ?? NaN)
  })
}

export async function measureLaunch(browser: Browser) {
  const samples = await alternate<Page, number>(
    REPEATS,
    { subject: PAGES.app, baseline: PAGES.bareFrame },
    (page) => Phone.lend(browser, (phone) => timeLaunch(phone, page)),
  )
  return [ratio('Launch to a usable home screen, against a bare frame', 1.75, samples)]
}
