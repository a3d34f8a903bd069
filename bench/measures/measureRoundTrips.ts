/*
 * Counts the network round trips that a launch waits for before home is usable, in each country.
 * Every country is launched three times: with nothing stored, with storage gone stale, and with
 * storage a minute old. The worst count of each kind is held against its limit, and the detail
 * lists them all.
 */
import { ROUND_TRIP_MS, type PhoneOptions } from '../../scripts/fake-phone/FakePhone'
import { launch } from '../launch'
import { appRelease } from '../releases'
import type { Result } from '../results'

/** The default of Android's HTTP client. */
const REQUESTS_PER_HOST = 5
const MINUTE_MS = 60_000
/** Stored texts are trusted for an hour. */
const STALE_MS = 120 * MINUTE_MS

/** Germany's launch also starts the consent manager, which downloads its banner. */
const COUNTRIES = ['AU', 'DE']

async function countTrips(country: string, earlier?: PhoneOptions['earlier']) {
  const options = { country, earlier, requestsPerHost: REQUESTS_PER_HOST }
  const { waitedMs, storage } = await launch(appRelease('android'), options)
  // Only whole trips count: if one took 100 ms, a wait of 250 ms would be 2.
  return { trips: Math.floor(waitedMs / ROUND_TRIP_MS), storage }
}

/**
 * Both later launches start from the first one's storage, not from each other's, so what the stale
 * launch fetches can't help the second.
 */
async function launchThrice(country: string) {
  const { storage, trips: first } = await countTrips(country)
  const { trips: stale } = await countTrips(country, { storage, agoMs: STALE_MS })
  const { trips: second } = await countTrips(country, { storage, agoMs: MINUTE_MS })
  return { slow: [first, stale], second }
}

export async function measureRoundTrips(): Promise<Result[]> {
  const launches = await Promise.all(COUNTRIES.map(launchThrice))
  // Two counts per country, first then stale, in the order of `COUNTRIES`.
  const slow = launches.flatMap((country) => country.slow)
  const second = launches.map((country) => country.second)
  const detail = (trips: number[]) => `${trips.join(', ')} in ${COUNTRIES.join(' and ')}`
  return [
    {
      title: 'Round trips before home, on a first launch or with stale texts',
      value: Math.max(...slow),
      limit: 2,
      unit: '',
      detail: detail(slow),
    },
    {
      title: 'Round trips before home, on a second launch',
      value: Math.max(...second),
      limit: 0,
      unit: '',
      detail: detail(second),
    },
  ]
}
