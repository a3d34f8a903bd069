/*
 * Tells how the phone's current live activity relates to one order, by comparing order ids first
 * and stages second. An unsupported phone and a failed lookup both give `ERROR`, so the function
 * does not reject for either.
 */
import { LiveActivityManager } from '#/platform/live-activity/sdk'
import { finalStage } from '#/platform/live-activity/stages'
import { isLiveActivitySupported } from './support'

export const ActivityStatus = { NOT_STARTED: 0, STARTED: 1, ACTIVE: 2, COMPLETED: 3, ERROR: 4 } as const

export async function getActivityStatusForOrder(orderId: string) {
  if (!isLiveActivitySupported()) return ActivityStatus.ERROR
  try {
    const activity = await LiveActivityManager.getCurrentActivityAttributes()
    // Having no activity ends here too, since `undefined` equals no order id.
    if (activity?.orderId !== orderId) return ActivityStatus.NOT_STARTED
    return activity.status === finalStage(activity.serviceMethod)
      ? ActivityStatus.COMPLETED
      : ActivityStatus.ACTIVE
  } catch (error) {
    console.error('[LiveActivity] Error checking status:', error)
    return ActivityStatus.ERROR
  }
}
