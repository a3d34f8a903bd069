/*
 * Sends Swrve events and purchases without waiting for them, and only where the setting enables
 * the SDK. Failures end in `quietly`.
 */
import { engagementService } from '#/platform/engagement/sdk'
import { settings } from '#/platform/settings'
import { quietly } from './quietly'
import type { SendSwrveGenericEvent, SendSwrvePurchaseEvent } from './types'

export function isSwrveEnabled(): boolean {
  return settings.IS_SWRVE_SDK_ENABLED
}

// Consent is not checked here: the SDK drops events while its tracking is not started.
const sendSwrveGenericEvent: SendSwrveGenericEvent = (name, payload, delayMs = 0) => {
  if (!isSwrveEnabled()) return
  const send = () => void quietly(() => engagementService.event(name, payload))
  // Without a delay the SDK is called before this function returns, because `quietly` runs its
  // callback at once.
  if (delayMs > 0) setTimeout(send, delayMs)
  else send()
}

const sendSwrvePurchaseEvent: SendSwrvePurchaseEvent = (items, currency) => {
  if (!isSwrveEnabled()) return
  for (const item of items) {
    // Each item has its own `quietly`, so one failure does not stop the rest. A price of "10.5" is
    // sent as 10.5.
    void quietly(() =>
      engagementService.unvalidatedIap(Number(item.price), item.currency ?? currency, item.id, item.quantity),
    )
  }
}

export function swrveEvent() {
  return { sendSwrveGenericEvent, sendSwrvePurchaseEvent }
}
