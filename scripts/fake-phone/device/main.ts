// Installs the fake native layer, then takes the steps that `FakePhone` sends.
import type { Action, Outcome, Step } from '../protocol'
import { ask, sleep, thisMoment, tick, type Moment } from './clock'
import { installEngine } from './engine'
import { installExpoModules, splash } from './expoModules'
import { device, errors, host, reportError } from './host'
import { acceptConsentBanner } from './oneTrust'
import { commits, installRenderer } from './renderer'
import { notOnScreen, postingFromPage, pressing, textsOf, typing } from './screen'
import { installTurboModules } from './turboModules'
import { takeVendorCalls } from './vendors'

const SETTLE_MS = 3000

declare const RN$AppRegistry: { runApplication(name: string, parameters: object): void }

function launch() {
  host.runScript()
  RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true })
}

function prepare(action: Action): () => void {
  switch (action.kind) {
    case 'launch':
      return launch
    case 'press':
      return pressing(action.name)
    case 'type':
      return typing(action.text)
    case 'postFromPage':
      return postingFromPage(action.message)
    case 'acceptConsentBanner':
      return acceptConsentBanner
    case 'wait':
      return () => {}
  }
}

/** When a new text of the kind expected was first committed, or when the splash left it, if that was later. */
function whenUsable(expected: RegExp, oldTexts: Set<string>): Moment {
  const shown = commits.find((commit) =>
    textsOf(commit).some((text) => !oldTexts.has(text) && expected.test(text)),
  )
  if (!shown) throw notOnScreen(`new text ${expected}`)
  if (splash.isHeld) throw new Error('The splash was never hidden')
  return splash.hiddenAt && splash.hiddenAt.cpuMs > shown.cpuMs ? splash.hiddenAt : shown
}

async function perform(step: Step): Promise<Outcome> {
  commits.splice(0, commits.length - 1)
  const oldTexts = new Set(textsOf())
  const act = prepare(step)

  // Otherwise a step would also pay for the garbage of those before it, and which one does is chance.
  host.collectGarbage()
  const start = thisMoment()
  act()
  await sleep(step.kind === 'wait' ? step.ms : SETTLE_MS)
  const end = step.until ? whenUsable(step.until, oldTexts) : thisMoment()

  return {
    cpuMs: end.cpuMs - start.cpuMs,
    waitedMs: end.elapsedMs - start.elapsedMs,
    vendorCalls: takeVendorCalls(),
    storage: device.storage,
    keychain: device.keychain,
    hasWebCookies: device.hasWebCookies,
  }
}

async function takeSteps() {
  let outcome: Outcome | undefined
  for (;;) {
    const step = await ask<Step>({ outcome, errors })
    outcome = await perform(step).catch((error: unknown) => void reportError(error))
  }
}

installEngine()
installTurboModules()
installExpoModules()
installRenderer()
void takeSteps()
tick()
