import noop from 'lodash/noop'
import { storage } from '#/platform/storage'
import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import type { EngagementService } from './types'

const USER_KEY = 'stand-in:swrve-external-id'

// The user outlives a launch; the tracking does not.
let isStarted = false

const getExternalUserId = async () => (await storage.loadString(USER_KEY)) ?? ''

function track(name: string, properties?: object) {
  if (isStarted) postTelemetry('swrve', name, properties)
}

export const engagementService: EngagementService = {
  event: track,
  unvalidatedIap: (cost, currency, productId, quantity) =>
    track('iap', { cost, currency, productId, quantity }),
  async identify(externalUserId) {
    await storage.saveString(USER_KEY, externalUserId)
    isStarted = true
    track('identify', { externalUserId })
  },
  getUserId: () => getExternalUserId().then((externalId) => externalId && `swrve-${externalId}`),
  getExternalUserId,
  isStarted: async () => isStarted,
  stopTracking() {
    isStarted = false
  },
  userUpdate: (attributes) => track('user_update', attributes),
  // Events are never queued here, and the sandbox has neither campaigns nor pushes.
  sendQueuedEvents: noop,
  refreshCampaignsAndResources: noop,
  setPushListener: noop,
}
