import assert from 'node:assert/strict'
import maxBy from 'lodash/maxBy'
import type { Outcome } from '../../scripts/fake-phone/protocol'
import { firstVisits } from '../firstVisits'
import { ratio, type Result } from '../results'

/** Each costs Hermes about 2 ms, for a stack trace that Node gets almost free. So they are counted, not timed. */
const countFirebaseCalls = ({ vendorCalls }: Outcome) =>
  vendorCalls.filter(({ vendor }) => vendor.startsWith('Firebase')).length

export async function measureTaps(): Promise<Result[]> {
  const visits = await firstVisits()
  const taps = Object.entries(visits[0]?.taps ?? {})

  const times = taps.map(([name]): Result => {
    const samples = visits.map((visit) => ({
      subject: visit.taps[name]?.cpuMs ?? NaN,
      baseline: visit.bareLaunch.cpuMs,
    }))
    const result = ratio("Longest tap to a first product, against the bare frame's launch", 3.2, samples)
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
