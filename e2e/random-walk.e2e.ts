import type { Page, Request } from '@playwright/test'
import * as fc from 'fast-check'
import { demoFlags } from '../sandbox/demoFlags'
import type { Flags } from '../sandbox/state'
import { LDBooleanFeatureKeys } from '../src/services/flags/flagKeys'
import { rememberCustomer } from './support/accountSteps'
import { expectNoCrash } from './support/expectNoCrash'
import { expect, test } from './support/fixture'
import { HOME_SHEET_FLAGS } from './support/homeSheetSteps'

/** Other seeds take other walks. */
const SEED = Number(process.env.WALK_SEED ?? 1)
const TAPS_PER_LEG = 10
const NOON_IN_SYDNEY = '2040-03-05T12:00:00+11:00'

/** These replace the whole app, or its menu, with one screen; the debug screen fails on purpose. */
const DEAD_ENDS = /^oops-|ForceUpgrade|MenuWebView|NativeAppDebug/

const FLAG_SETS: Record<string, Flags> = {
  'no flags': {},
  'the demo’s flags': demoFlags('{}'),
  'the new home screen': { ...demoFlags('{}'), ...HOME_SHEET_FLAGS, QuickCartEnabled: true },
  'every flag': {
    ...demoFlags('{}'),
    ...Object.fromEntries(
      LDBooleanFeatureKeys.filter((key) => !DEAD_ENDS.test(key)).map((key) => [key, true]),
    ),
  },
}

/** Chance alone would seldom get past the store search, so each leg after the first starts from a link. */
const LEGS = [
  undefined,
  'vantaros://?storeNo=1001&categoryCode=Menu.Pizza',
  'vantaros://?storeNo=1001&pc=PIZZA.MARGHERITA',
  'vantaros://?storeNo=1001&vc=MEAL',
]

/** Runs in the page: the middle of every control that a finger can reach. */
function reachableControls() {
  return [...document.querySelectorAll('[tabindex="0"], button, input')].flatMap((control) => {
    const { left, top, width, height } = control.getBoundingClientRect()
    const [x, y] = [left + width / 2, top + height / 2]
    const name = control.ariaLabel ?? control.textContent
    return control.contains(document.elementFromPoint(x, y))
      ? [{ x, y, name, isField: control.matches('input') }]
      : []
  })
}

/** Gives the wait for the app to come to rest, so that a seed meets the same controls on every run. */
function watchForRest(page: Page) {
  const pending = new Set<Request>()
  page.on('request', (request) => request.resourceType() === 'fetch' && pending.add(request))
  page.on('requestfinished', (request) => pending.delete(request))
  page.on('requestfailed', (request) => pending.delete(request))
  page.on('framedetached', (frame) =>
    pending.forEach((request) => request.frame() === frame && pending.delete(request)),
  )

  return async () => {
    // Once for the debounced press, once for what its answer sets moving.
    for (const milliseconds of [500, 500]) {
      await page.clock.fastForward(milliseconds)
      await expect.poll(() => pending.size, { intervals: [20] }).toBe(0)
    }
  }
}

for (const [name, flags] of Object.entries(FLAG_SETS)) {
  test(`random taps with ${name} break nothing`, async ({ page, device, sandbox }) => {
    sandbox.setFlags(flags)
    sandbox.setClock(NOON_IN_SYDNEY)
    if (flags.customers) await rememberCustomer(page, sandbox)
    await page.clock.install({ time: NOON_IN_SYDNEY })
    const untilAtRest = watchForRest(page)
    await page.goto('/')
    await expect(page.getByRole('button').first()).toBeVisible()

    for (const [leg, link] of LEGS.entries()) {
      if (link) await device.openLink(link)
      for (const choice of fc.sample(fc.noBias(fc.nat()), {
        seed: SEED * LEGS.length + leg,
        numRuns: TAPS_PER_LEG,
      })) {
        await untilAtRest()
        const controls = await page.evaluate(reachableControls)
        const control = controls[choice % controls.length]
        await test.step(control?.name ?? 'back', async () => {
          if (!control) return device.pressBack()
          await page.mouse.click(control.x, control.y)
          if (control.isField) await page.keyboard.insertText('Harbourside')
        })
      }
    }

    await untilAtRest()
    expectNoCrash(sandbox)
  })
}
