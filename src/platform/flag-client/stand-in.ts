import isEqual from 'lodash/isEqual'
import noop from 'lodash/noop'
import { appState } from '#/platform/app-state'
import { settings } from '#/platform/settings'
import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import { flagValuesSchema, type CreateFlagClient, type FlagValues } from './types'

/** Reads the sandbox's flags at start, on request and on every return to the foreground. */
export const createFlagClient: CreateFlagClient = ({ onValues }) => {
  let delivered: FlagValues | undefined
  let isClosed = false

  async function fetchValues() {
    const response = await fetch(`${settings.SANDBOX_URL}/flags`)
    if (!response.ok) return
    const values = flagValuesSchema.parse(await response.json())
    if (isClosed || isEqual(values, delivered)) return
    delivered = values
    onValues(values)
  }

  const refresh = () => fetchValues().catch(noop)
  const stopWatching = appState.subscribe((state) => {
    if (state === 'active') void refresh()
  })

  return {
    firstFetch: refresh(),
    refresh,
    evaluate: noop,
    track: (name, value) => void postTelemetry('launchdarkly', name, { value }),
    close() {
      isClosed = true
      stopWatching()
    },
  }
}
