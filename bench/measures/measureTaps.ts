import assert from 'node:assert/strict'
import maxBy from 'lodash/maxBy'
import { FakePhone } from '../../scripts/fake-phone/FakePhone'
import type { Outcome } from '../../scripts/fake-phone/protocol'
import { LAUNCH, toFirstProduct } from '../../scripts/fake-phone/steps'
import { launch } from '../launch'
import { appRelease, bareFrameRelease } from '../releases'
import { ratio, repeat, type Result } from '../results'

const REPEATS = 7

/** On a first visit, from the launch to a first product. */
const tapToFirstProduct = () =>
  FakePhone.lend(appRelease('android'), {}, async (phone) => {
    await phone.perform(LAUNCH)
    const taps: Record<string, Outcome> = {}
    for (const [name, step] of Object.entries(toFirstProduct('Harbourside')))
      taps[name] = await phone.perform(step)
    return taps
  })

/** In turn, so that a busy machine slows both. */
const visitBesideBareFrame = async () => ({
  bareLaunch: await launch(bareFrameRelease()),
  taps: await tapToFirstProduct(),
})

/** Each costs Hermes about 2 ms, for a stack trace that Node gets almost free. So they are counted, not timed. */
const countFirebaseCalls = ({ vendorCalls }: Outcome) =>
  vendorCalls.filter(({ vendor }) => vendor.startsWith('Firebase')).length

export async function measureTaps(): Promise<Result[]> {
  // The first run of a script compiles it, and is not counted.
  const taps = Object.entries((await visitBesideBareFrame()).taps)
  const visits = await repeat(REPEATS, visitBesideBareFrame)

  const times = taps.map(([name]): Result => {
    const samples = visits.map((visit) => ({
      subject: visit.taps[name]?.cpuMs ?? NaN,
      baseline: visit.bareLaunch.cpuMs,
    }))
    const result = ratio("Longest tap to a first product, against the bare frame's launch", 2.5, samples)
    return { ...result, detail: `${name}: ${result.detail}` }
  })
  const calls = taps.map(([name, outcome]): Result => ({
    title: 'Most native calls to Firebase in one of those taps',
    value: countFirebaseCalls(outcome),
    limit: 8,
    unit: '',
    detail: name,
  }))

  return [times, calls].map((results) => {
    const worst = maxBy(results, 'value')
    assert.ok(worst?.value, 'No tap was measured')
    return worst
  })
}
