/*
 * Runs the order's Live Activity on iOS and keeps a stored record beside it. Starting one ends the
 * last, saves the record and sets a timer. Each refresh asks the backend for the status, turns it
 * into a stage, and redraws only if that stage is new. The timer is set anew after each round, so
 * rounds from one timer do not overlap. Push tokens go to the backend and to the listeners.
 */
import { addPushToStartTokenListener } from 'expo-widgets'
import { DateTime } from 'luxon'
import * as v from 'valibot'
import { storage } from '#/platform/storage'
import { activityBackend } from './activityBackend'
import { orderActivity, type OrderActivityProps } from './orderActivity'
import { stageHeadline } from './stageHeadline'
import { finalStage, LIVE_ACTIVITY_STATUS_MAPPING, nextStage, progressOf } from './stages'
import type { ActivityStage, LiveActivities } from './types'

// The library cannot read back what an activity shows, so we keep a record of it.
const RECORD_KEY = 'LIVE_ACTIVITY'
/**
 * Stored data that does not fit is treated as no record at all, so a change of shape here drops
 * records saved before it.
 */
const recordSchema = v.object({
  orderId: v.string(),
  serviceMethod: v.picklist(['Delivery', 'Pickup']),
  status: v.picklist([
    'SentToStore',
    'QueuedForMaking',
    'Made',
    'Packaged',
    'Dispatched',
    'Delivered',
    'Collected',
  ]),
  storeName: v.string(),
  etaMax: v.nullable(v.string()),
})
type ActivityRecord = v.InferOutput<typeof recordSchema>

const REFRESH_MS = 30_000
const TOKEN_WAIT_MS = 5_000

/**
 * Replaced as a whole on configuration. Users read it at the time of use, so a later token or
 * refresh goes out with the newest headers.
 */
let backend = activityBackend({})
let refreshTimer: ReturnType<typeof setTimeout> | undefined
const tokenListeners = new Set<(event: { pushToken: string }) => void>()

const running = () => orderActivity.getInstances()[0]
async function loadRecord(): Promise<ActivityRecord | undefined> {
  const stored = await storage.load(RECORD_KEY)
  return v.is(recordSchema, stored) ? stored : undefined
}
const isFinished = ({ status, serviceMethod }: ActivityRecord) => status === finalStage(serviceMethod)

function propsOf(record: ActivityRecord): OrderActivityProps {
  // `setZone` keeps the offset written in the time: 18:30+10:00 reads as half past six wherever
  // the phone is.
  const eta = record.etaMax
    ? DateTime.fromISO(record.etaMax, { setZone: true, locale: backend.language })
    : undefined
  return {
    headline: stageHeadline(record.status, backend.language),
    storeName: record.storeName,
    progress: progressOf(record),
    readyBy: eta?.toLocaleString(DateTime.TIME_SIMPLE) ?? '',
  }
}

async function show(record: ActivityRecord, status: ActivityStage) {
  const next = { ...record, status }
  await storage.save(RECORD_KEY, next)
  // The final stage ends the activity with its last content. The 'default' policy lets iOS keep
  // that on the lock screen for a while, whereas 'immediate' takes it away at once.
  await (isFinished(next) ? running()?.end('default', propsOf(next)) : running()?.update(propsOf(next)))
}

async function endActivity() {
  clearTimeout(refreshTimer)
  await Promise.all(orderActivity.getInstances().map((activity) => activity.end('immediate')))
  await storage.remove(RECORD_KEY)
}

/** Keeps the activity current while the app runs; once iOS suspends it, only the backend's pushes can. */
function scheduleRefresh() {
  // Clearing first keeps a single timer, however often this is called.
  clearTimeout(refreshTimer)
  // A failed round must not stop the later ones, so it sets the timer too.
  refreshTimer = setTimeout(() => void refresh().catch(scheduleRefresh), REFRESH_MS)
}

async function refresh() {
  const record = await loadRecord()
  // With nothing to keep current the rounds stop here; a start or a new configuration sets them
  // going again.
  if (!record || !running()) return
  const status = (await backend.orderStatus(record.orderId)) ?? ''
  // The order may have been ended or replaced during the request. Its late status must not be
  // drawn on another order's activity.
  if ((await loadRecord())?.orderId !== record.orderId) return
  if (status === 'Cancelled') return endActivity()

  const { serviceMethod } = record
  // "Complete" is the end for both methods: Delivered for a delivery, Collected for a pickup. A
  // status without a mapping gives no stage and leaves the display as it is.
  const stage =
    status === 'Complete' ? finalStage(serviceMethod) : LIVE_ACTIVITY_STATUS_MAPPING[serviceMethod][status]
  if (stage && stage !== record.status) await show(record, stage)
  scheduleRefresh()
}

function getPushToStartToken(): Promise<string> {
  return new Promise((resolve) => {
    // An empty token stands for none in time, and `registerPushToStartToken` then sends nothing.
    const timer = setTimeout(() => finish(''), TOKEN_WAIT_MS)
    const subscription = addPushToStartTokenListener((event) => finish(event.activityPushToStartToken))
    // Reached by the token or the timer, whichever is first; it releases both.
    function finish(token: string) {
      clearTimeout(timer)
      subscription.remove()
      resolve(token)
    }
  })
}

export const LiveActivityManager: LiveActivities = {
  async getCurrentActivityAttributes() {
    const record = await loadRecord()
    // A finished order is still reported once its activity is gone, but an unfinished one counts
    // only while its activity runs.
    return record && (isFinished(record) || running()) ? record : undefined
  },
  async setGraphQLConfiguration(headers) {
    backend = activityBackend(headers)
    scheduleRefresh()
  },
  async startActivity(serviceMethod, orderId, store, status, etaMax) {
    // `running` takes the first instance, so an activity left over from before could receive this
    // order's updates.
    await endActivity()
    const record = { orderId, serviceMethod, status, storeName: store.media.name, etaMax }
    const activity = orderActivity.start(
      propsOf(record),
      `vantaros://tracker?order=${encodeURIComponent(orderId)}`,
    )
    activity.addPushTokenListener(({ pushToken }) => {
      tokenListeners.forEach((listener) => listener({ pushToken }))
      void backend.registerToken(orderId, pushToken, false)
    })
    // Saved only after the start, so a start that throws leaves no record behind.
    await storage.save(RECORD_KEY, record)
    scheduleRefresh()
  },
  async registerPushToStartToken(orderId) {
    const token = await getPushToStartToken()
    if (token) await backend.registerToken(orderId, token, true)
  },
  getPushToken: async () => (await running()?.getPushToken()) ?? '',
  getPushToStartToken,
  async updateActivity() {
    const record = await loadRecord()
    if (record) await show(record, nextStage(record))
  },
  endActivity,
  onPushTokenReceived(listener) {
    tokenListeners.add(listener)
    return () => void tokenListeners.delete(listener)
  },
}
