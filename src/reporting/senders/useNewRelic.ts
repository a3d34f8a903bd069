/*
 * Connects components to the New Relic slot, either to follow its client or to send through it.
 */
import { useSyncExternalStore } from 'react'
import { getNewRelicClient, newRelicEvent, newRelicSlot } from './newRelicEvent'
import { useCommonParams } from './telemetryCommonParams'
import type { SendNewRelic } from './types'

/** @public */
export function useNewRelicContext() {
  // The getter returns the same object until the slot is set, as React requires of a snapshot.
  return useSyncExternalStore(newRelicSlot.subscribe, getNewRelicClient)
}

export function useNewRelic(): { sendNewRelic: SendNewRelic } {
  const commonParams = useCommonParams()
  return {
    sendNewRelic: (name, properties) =>
      newRelicEvent(getNewRelicClient(), commonParams).sendNewRelic(name, properties),
  }
}
