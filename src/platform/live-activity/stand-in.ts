/*
 * Keeps the one activity in memory and reports its changes as telemetry instead of drawing them.
 * Starting replaces the current order, updating moves it one stage on, and ending forgets it.
 * Tokens are made up from fixed text, so the callers' token handling can run without a push
 * service.
 */
import { postTelemetry } from '#/platform/telemetry-sink/postTelemetry'
import { nextStage } from './stages'
import type { ActivityAttributes, LiveActivities } from './types'

let current: ActivityAttributes | undefined
const tokenListeners = new Set<(event: { pushToken: string }) => void>()

/**
 * Order "42" gives "sandbox-push-token-42"; with no activity the token is empty.
 */
const pushToken = () => (current ? `sandbox-push-token-${current.orderId}` : '')

/** There is no lock screen to draw on, so the sandbox is told what it would show. */
const tell = (name: string, properties: Record<string, unknown>) =>
  postTelemetry('live-activity', name, properties)

export const LiveActivityManager: LiveActivities = {
  getCurrentActivityAttributes: async () => current,
  // Reports the names of the headers but not their values.
  setGraphQLConfiguration: async (headers) => tell('configure', { headers: Object.keys(headers) }),
  async startActivity(serviceMethod, orderId, store, status, etaMax) {
    current = { orderId, serviceMethod, status }
    // Comes after `current` is set, since the token is built from it.
    tokenListeners.forEach((listener) => listener({ pushToken: pushToken() }))
    tell('start', { ...current, storeName: store.media.name, etaMax })
  },
  registerPushToStartToken: async (orderId) => tell('register', { orderId }),
  getPushToken: async () => pushToken(),
  getPushToStartToken: async () => 'sandbox-push-to-start-token',
  async updateActivity() {
    if (!current) return
    current = { ...current, status: nextStage(current) }
    tell('update', current)
  },
  async endActivity() {
    // Told before the clearing, while the order is still known; ending twice reports once.
    if (current) tell('end', current)
    current = undefined
  },
  onPushTokenReceived(listener) {
    tokenListeners.add(listener)
    return () => void tokenListeners.delete(listener)
  },
}
