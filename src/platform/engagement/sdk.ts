import Swrve from 'react-native-swrve-plugin'
import type { EngagementService } from './types'

/** Swrve takes only texts. */
function toTexts(payload: Record<string, unknown>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(payload)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([key, value]) => [key, typeof value === 'string' ? value : JSON.stringify(value)]),
  )
}

// Android answers null for an id that it does not have, whatever the typings say.
const orEmpty = (id: string | null) => id ?? ''

export const engagementService: EngagementService = {
  event: (name, payload) => void Swrve.event(name, payload && toTexts(payload)),
  unvalidatedIap: (cost, currency, productId, quantity) =>
    void Swrve.unvalidatedIap(cost, currency, productId, quantity),
  async identify(externalUserId) {
    await Swrve.identify(externalUserId)
  },
  getUserId: () => Swrve.getUserId().then(orEmpty),
  getExternalUserId: () => Swrve.getExternalUserId().then(orEmpty),
  isStarted: () => Swrve.isStarted(),
  stopTracking: () => void Swrve.stopTracking(),
  userUpdate: (attributes) => void Swrve.userUpdate(attributes),
  sendQueuedEvents: () => void Swrve.sendQueuedEvents(),
  refreshCampaignsAndResources: () => void Swrve.refreshCampaignsAndResources(),
  setPushListener: (pushListener) => void Swrve.setListeners(undefined, { pushListener }),
}
