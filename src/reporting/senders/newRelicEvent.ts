/*
 * Turns each event into one flat New Relic record, preceded by an error report when the name
 * contains "Flow.Error". The slot starts with a do-nothing client, which the sender recognises by
 * identity and skips before it reads the common params.
 */
import noop from 'lodash/noop'
import { createClientSlot } from './createClientSlot'
import { EVENT_PREFIX } from './eventPrefix'
import { quietly } from './quietly'
import { type CommonParamsSource, readCommonParams } from './telemetryCommonParams'
import type { EventProperties, SendNewRelic } from './types'

export type NewRelicClient = {
  recordMetric: (eventType: string, attributes: EventProperties) => void
  error: (failure: Error) => Promise<void>
}

const NO_CLIENT: NewRelicClient = { recordMetric: noop, error: () => Promise.resolve() }

export const newRelicSlot = createClientSlot(NO_CLIENT)

export const getNewRelicClient = newRelicSlot.get

/**
 * Drops null, undefined and empty text but keeps 0 and false. The key "Voucher Code" becomes
 * "Voucher_Code".
 */
function toAttributes(properties: EventProperties): EventProperties {
  return Object.fromEntries(
    Object.entries(properties)
      .filter(([, value]) => value !== null && value !== undefined && value !== '')
      .map(([key, value]) => [key.replaceAll(' ', '_'), value]),
  )
}

export function newRelicEvent(client: NewRelicClient, commonParams?: CommonParamsSource) {
  const sendNewRelic: SendNewRelic = (name, properties = {}) =>
    quietly(async () => {
      if (client === NO_CLIENT) return
      const common = await readCommonParams(commonParams)
      if (name.includes('Flow.Error')) {
        // Awaited before the metric: if this call rejects, `quietly` ends the run and the metric
        // is not recorded either.
        await client.error(new Error(name, { cause: properties.message ?? properties.operationName }))
      }
      client.recordMetric(
        'UBO_Mobile',
        toAttributes({ EventName: EVENT_PREFIX + name, ...common, ...properties }),
      )
    })
  return { sendNewRelic }
}
