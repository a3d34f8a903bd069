/*
 * Holds the order of stages for each method and derives the next stage, the last stage and the
 * progress from it.
 */
import type { ActivityAttributes, ActivityMethod, ActivityStage } from './types'

/**
 * The order matters, as both the next stage and the progress count positions. Each list must end
 * with what `finalStage` gives.
 */
const STAGES: Record<ActivityMethod, ActivityStage[]> = {
  Delivery: ['SentToStore', 'QueuedForMaking', 'Made', 'Packaged', 'Dispatched', 'Delivered'],
  Pickup: ['SentToStore', 'QueuedForMaking', 'Made', 'Packaged', 'Collected'],
}

const IN_THE_KITCHEN = { Making: 'QueuedForMaking', Cooking: 'Made', Ready: 'Packaged' } as const

/** The stage that each status of an order under way stands for. */
export const LIVE_ACTIVITY_STATUS_MAPPING: Record<ActivityMethod, Partial<Record<string, ActivityStage>>> = {
  Delivery: { ...IN_THE_KITCHEN, Leaving: 'Dispatched' },
  Pickup: IN_THE_KITCHEN,
}

export const finalStage = (method: ActivityMethod): ActivityStage =>
  method === 'Delivery' ? 'Delivered' : 'Collected'

export function nextStage({ serviceMethod, status }: ActivityAttributes): ActivityStage {
  const stages = STAGES[serviceMethod]
  // Past the last stage there is no entry, so a finished order keeps its status.
  return stages[stages.indexOf(status) + 1] ?? status
}

/** From above 0 to 1. */
export function progressOf({ serviceMethod, status }: ActivityAttributes): number {
  const stages = STAGES[serviceMethod]
  // Packaged is fourth in both lists: 4 of 5 is 0.8 for a pickup, 4 of 6 about 0.67 for a
  // delivery.
  return (stages.indexOf(status) + 1) / stages.length
}
