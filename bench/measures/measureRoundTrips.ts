import { FakePhone, ROUND_TRIP_MS, type PhoneOptions } from '../../scripts/fake-phone/FakePhone'
import { LAUNCH } from '../../scripts/fake-phone/steps'
import { appRelease } from '../releases'
import type { Result } from '../results'

/** The default of Android's HTTP client. */
const REQUESTS_PER_HOST = 5
const MINUTE_MS = 60_000
/** Stored texts are trusted for an hour. */
const STALE_MS = 120 * MINUTE_MS

async function launch(earlier?: PhoneOptions['earlier']) {
  const options = { earlier, requestsPerHost: REQUESTS_PER_HOST }
  const { waitedMs, storage } = await FakePhone.lend(appRelease('android'), options, (phone) =>
    phone.perform(LAUNCH),
  )
  return { trips: Math.floor(waitedMs / ROUND_TRIP_MS), storage }
}

export async function measureRoundTrips(): Promise<Result[]> {
  const { storage, trips: first } = await launch()
  const { trips: stale } = await launch({ storage, agoMs: STALE_MS })
  const { trips: second } = await launch({ storage, agoMs: MINUTE_MS })
  return [
    {
      title: 'Round trips before home, on a first launch or with stale texts',
      value: Math.max(first, stale),
      limit: 2,
      unit: '',
      detail: `${first} and ${stale}`,
    },
    { title: 'Round trips before home, on a second launch', value: second, limit: 0, unit: '' },
  ]
}
