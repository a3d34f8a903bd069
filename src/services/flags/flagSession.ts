import { BehaviorSubject, filter, firstValueFrom, from, race, timer } from 'rxjs'
import { createFlagClient } from '#/platform/flag-client/sdk'
import type { FlagClient, FlagValues } from '#/platform/flag-client/types'
import { platform, version } from '#/services/application/identity'
import { getCountryCode, getCountryConfig } from '#/services/market/currentMarket'

/** How long the app waits for its first flag values before it goes on with the defaults. */
export const FIRST_VALUES_WAIT_MS = 3000

type FlagSession = {
  country: string
  clientKey: string
  client: FlagClient
  /** Resolves when first values have arrived, or when it is no longer worth waiting for them. */
  settled: Promise<unknown>
}

/** Every flag's value; `undefined` until the service has delivered any. */
export const flagValues$ = new BehaviorSubject<FlagValues | undefined>(undefined)

let session: FlagSession | undefined

/**
 * The connection of the current market, opened on first use. Flows ask for flags before the provider has
 * mounted, so the provider cannot be the one that owns it.
 */
export function getFlagSession(): FlagSession {
  const { COUNTRY: country, FEATURE_TOGGLE_SERVICE_KEY: clientKey } = getCountryConfig(getCountryCode())
  if (session?.country === country && session.clientKey === clientKey) return session

  session?.client.close()
  const before = flagValues$.value
  const client = createFlagClient({
    clientKey,
    audience: { country, application: platform, version },
    onValues: (values) => flagValues$.next(values),
  })
  const delivered$ = flagValues$.pipe(filter((values) => values !== before))
  const settled = firstValueFrom(race(timer(FIRST_VALUES_WAIT_MS), from(client.firstFetch), delivered$))

  session = { country, clientKey, client, settled }
  return session
}

export function closeFlagSession(): void {
  session?.client.close()
  session = undefined
  flagValues$.next(undefined)
}
