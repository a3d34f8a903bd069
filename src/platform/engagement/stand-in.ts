import noop from 'lodash/noop'
import { z } from 'zod'
import { storage } from '#/platform/storage'
import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import type { EngagementService } from './types'

const USER_KEY = 'stand-in:swrve-user'
const userSchema = z.object({ externalId: z.string(), isStarted: z.boolean() })
type User = z.infer<typeof userSchema>

const NOBODY: User = { externalId: '', isStarted: false }

let lastChange = Promise.resolve()

function currentUser(): Promise<User> {
  return lastChange
    .then(() => storage.load(USER_KEY))
    .then((stored) => userSchema.parse(stored))
    .catch(() => NOBODY)
}

function change(patch: Partial<User>): Promise<void> {
  lastChange = currentUser()
    .then((user) => storage.save(USER_KEY, { ...user, ...patch }))
    .catch(noop)
  return lastChange
}

function track(name: string, properties?: object) {
  currentUser()
    .then(({ isStarted }) => {
      if (isStarted) postTelemetry('swrve', name, properties)
    })
    .catch(noop)
}

export const engagementService: EngagementService = {
  event: track,
  unvalidatedIap: (cost, currency, productId, quantity) =>
    track('iap', { cost, currency, productId, quantity }),
  async identify(externalId) {
    await change({ externalId, isStarted: true })
    track('identify', { externalUserId: externalId })
  },
  getUserId: () => currentUser().then(({ externalId }) => externalId && `swrve-${externalId}`),
  getExternalUserId: () => currentUser().then(({ externalId }) => externalId),
  isStarted: () => currentUser().then(({ isStarted }) => isStarted),
  stopTracking: () => void change({ isStarted: false }),
  userUpdate: (attributes) => track('user_update', attributes),
  // Events are never queued here, and the sandbox has neither campaigns nor pushes.
  sendQueuedEvents: noop,
  refreshCampaignsAndResources: noop,
  setPushListener: noop,
}
