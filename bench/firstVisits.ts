import once from 'lodash/once'
import { FakePhone } from '../scripts/fake-phone/FakePhone'
import type { Outcome } from '../scripts/fake-phone/protocol'
import { LAUNCH, toFirstProduct } from '../scripts/fake-phone/steps'
import { appRelease, bareFrameRelease } from './releases'
import { repeat } from './results'

const REPEATS = 7

async function visit(phone: FakePhone) {
  const launch = await phone.perform(LAUNCH)
  const taps: Record<string, Outcome> = {}
  for (const [name, step] of Object.entries(toFirstProduct('Harbourside')))
    taps[name] = await phone.perform(step)
  return { launch, taps }
}

async function visitBesideBareFrame() {
  const bareLaunch = await FakePhone.lend(bareFrameRelease(), {}, (phone) => phone.perform(LAUNCH))
  return { bareLaunch, ...(await FakePhone.lend(appRelease('android'), {}, visit)) }
}

/** First launches on Android as far as a first product, in turn with the bare frame's so that a busy machine slows both. */
export const firstVisits = once(async () => {
  // The first run of a script compiles it, and is not counted.
  await visitBesideBareFrame()
  return repeat(REPEATS, visitBesideBareFrame)
})
