/*
 * Plays the app with random moves in two ways. One group of tests sends a Walk through 80 moves on
 * each set of flags in ROADS; the other clicks whatever control is reachable, or presses back,
 * under each set in FLAG_SETS. Both draw their numbers from choices, so the same seeds give the
 * same numbers again. The clock is set before the page loads, and after each test the sandbox is
 * checked for a crash.
 */
import type { Page } from '@playwright/test'
import * as fc from 'fast-check'
import range from 'lodash/range'
import size from 'lodash/size'
import { demoFlags } from '../sandbox/demoFlags'
import type { Flags } from '../sandbox/state'
import { LDBooleanFeatureKeys } from '../src/services/flags/flagKeys'
import { rememberCustomer } from './support/accountSteps'
import { emptinessOf } from './support/emptinessOf'
import { expectNoCrash } from './support/expectNoCrash'
import { expect, test } from './support/fixture'
import { HOME_SHEET_FLAGS } from './support/homeSheetSteps'
import { MOVES } from './walk/moves'
import { reachableControls } from './walk/reachableControls'
import { Walk } from './walk/Walk'
import { watchForRest } from './walk/watchForRest'

/** Other seeds take other walks: `WALK_SEED=100 WALK_COUNT=10 npm run e2e -- random-walk`. */
const FIRST_SEED = Number(process.env.WALK_SEED ?? 1)
/**
 * The end of a range is left out: seed 100 with a count of 10 gives 100 to 109, and the defaults
 * give 1 and 2.
 */
const ORDER_SEEDS = range(FIRST_SEED, FIRST_SEED + Number(process.env.WALK_COUNT ?? 2))
const MOVES_PER_WALK = 80
const TAPS_PER_LEG = 10
const NOON_IN_SYDNEY = '2040-03-05T12:00:00+11:00'

const ROADS: Record<string, Flags> = {
  'the classic screens': { EnableMenuPlaceOrderAndShoppingCartButtons: true },
  'the app’s autocomplete': {
    AutoCompleteDeliveryAddress: true,
    AutoCompletePickupAddress: true,
    QuickCartEnabled: true,
  },
  'the home sheet': {
    ...HOME_SHEET_FLAGS,
    StartUserJourneyOnMenu: true,
    'DeliveryAddressSearch-StoreNewModelOfDeliveryAddresses': true,
  },
  'the web menu': { NativeAppMenuWebView: true },
}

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

/**
 * Without noBias, fast-check leans towards edge values such as very small numbers, and the
 * remainder taken of them would favour the first controls in the list.
 */
const choices = (seed: number, numRuns: number) => fc.sample(fc.noBias(fc.nat()), { seed, numRuns })

test.beforeEach(async ({ page, sandbox }) => {
  sandbox.setClock(NOON_IN_SYDNEY)
  await page.clock.install({ time: NOON_IN_SYDNEY })
})

test.afterEach(({ sandbox }) => expectNoCrash(sandbox))

async function launch(page: Page) {
  await page.goto('/')
  await expect(page.getByRole('button').first()).toBeVisible()
}

for (const [index, [road, flags]] of Object.entries(ROADS).entries()) {
  for (const seed of ORDER_SEEDS) {
    test(`the order keeps its rules on ${road}, seed ${seed}`, async ({ page, device, sandbox }) => {
      sandbox.setFlags({ ...demoFlags('{}'), ...flags })
      await rememberCustomer(page, sandbox)
      // Between two tries the app would seem to be at rest.
      await device.set({ settings: { APOLLO_RETRY_ENABLED: false } })
      const walk = new Walk(page, device, sandbox)
      await launch(page)

      // Each pair of seed and road gets a number of its own: with four roads, seed 1 covers 4 to 7
      // and seed 2 covers 8 to 11. The trail is attached whether the walk passes or fails.
      await walk
        .take(MOVES, choices(seed * size(ROADS) + index, MOVES_PER_WALK))
        .finally(() => test.info().attach('moves, last first', { body: walk.trail.toReversed().join('\n') }))
    })
  }
}

for (const [name, flags] of Object.entries(FLAG_SETS)) {
  test(`random taps with ${name} break nothing`, async ({ page, device, sandbox }) => {
    sandbox.setFlags(flags)
    if (flags.customers) await rememberCustomer(page, sandbox)
    const untilAtRest = watchForRest(page)
    await launch(page)

    for (const [leg, link] of LEGS.entries()) {
      if (link) await device.openLink(link)
      for (const choice of choices(FIRST_SEED * LEGS.length + leg, TAPS_PER_LEG)) {
        await untilAtRest()
        expect(await emptinessOf(page)).toBeUndefined()
        const controls = await reachableControls(page)
        // A choice of 17 among 5 controls takes the one at index 2. With no controls the remainder
        // is NaN, the lookup gives undefined, and the step presses back instead.
        const control = controls[choice % controls.length]
        await test.step(control?.name ?? 'back', async () => {
          if (!control) return device.pressBack()
          await page.mouse.click(control.x, control.y)
          if (control.isField) await page.keyboard.insertText('Harbourside')
        })
      }
    }

    // The last tap has been followed by no wait yet, and its effects should show before the crash
    // check runs.
    await untilAtRest()
  })
}
