import isEqual from 'lodash/isEqual'
import noop from 'lodash/noop'
import * as v from 'valibot'
import { appState } from '#/platform/app-state'
import { reachability } from '#/platform/reachability'
import { settings } from '#/platform/settings'
import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import { flagValuesSchema, type CreateFlagClient, type FlagValues } from './types'

/** Reads the sandbox's flags at start, on request, and whenever the app or its connection comes back. */
export const createFlagClient: CreateFlagClient = ({ onValues }) => {
  let delivered: FlagValues | undefined
  let isClosed = false

  async function fetchValues() {
    const response = await fetch(`${settings.SANDBOX_URL}/flags`)
    if (!response.ok) return
    const values = v.parse(flagValuesSchema, await response.json())
    if (isClosed || isEqual(values, delivered)) return
    delivered = values
    onValues(values)
  }

  const refresh = () => fetchValues().catch(noop)
  const stopWatchingApp = appState.subscribe((state) => {
    if (state === 'active') void refresh()
  })
  let wasOffline = false
  const stopWatchingConnection = reachability.subscribe(({ isConnected }) => {
    if (isConnected && wasOffline) void refresh()
    wasOffline = !isConnected
  })

  return {
    firstFetch: refresh(),
    refresh,
    evaluate: noop,
    track: (name, value) => void postTelemetry('launchdarkly', name, { value }),
    close() {
      isClosed = true
      stopWatchingApp()
      stopWatchingConnection()
    },
  }
}
